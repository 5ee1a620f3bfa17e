const vehicle = ['model', 'variant', 'color'];
const levelsOf = (line: string) => [3, 4, 5, 6, 7].map(level => `${line}_${level}`);

/** Choices that hang on the one before: a colour on its variant, a town on its province. */
const chains = [
  vehicle,
  vehicle.map(name => `${name}_secondary_preference`),
  vehicle.map(name => `${name}_third_preference`),
  ['manufacturer', 'old_model', 'old_variant', 'old_color'],
  levelsOf('address_line'),
  levelsOf('corporate_address_line'),
];

/** What else makes sense only as a whole */
const wholes = [
  /^(sub_)?profession/,
  /^config_/,
  /^(base_price|taxes|charges|discounts|totalPrice|totalPriceWithoutTax)$/,
];

/** An id has its text beside it. The third line of an address bears the number of its first place, and is none. */
const choiceOf = (name: string) =>
  /address_line_\d$/.test(name) ? `${name}_text` : name.replace(/_(id|code|name|value)$/, '');

const wholeOf = (name: string) => {
  const choice = choiceOf(name);
  return chains.find(chain => chain.includes(choice)) ?? wholes.find(whole => whole.test(name)) ?? choice;
};

const isHeld = (value: unknown) => value !== undefined && value !== null;
const isSame = (one: unknown, other: unknown) =>
  JSON.stringify(one ?? null) === JSON.stringify(other ?? null);

/**
 * A form's fields over a stored record. `opened` is what they held once the record had filled them: what differs from that
 * was changed, and goes out as the form holds it; all else as it is stored. The back end keeps what a body leaves out, so
 * what was emptied goes as null.
 */
export function overRecord(stored: object, opened: object, now: object) {
  const before = new Map(Object.entries(opened));
  const present = new Map(Object.entries(stored));
  const held = new Map(Object.entries(now));
  const names = [...new Set([...before.keys(), ...held.keys()])];
  const changedNames = names.filter(name => !isSame(before.get(name), held.get(name)));
  const changed = new Set(changedNames.map(wholeOf));
  const choices = new Set(changedNames.map(choiceOf));

  /** Another model takes no variant of the one before along, be it shown or not. */
  const isLost = (name: string) => {
    const choice = choiceOf(name);
    const chain = chains.find(links => links.includes(choice)) ?? [];
    return chain.slice(0, chain.indexOf(choice)).some(link => choices.has(link));
  };
  const hidden = [...present.keys()].filter(name => !names.includes(name) && isLost(name));

  return Object.fromEntries(
    [...names, ...hidden].map(name => {
      if (!changed.has(wholeOf(name))) return [name, present.get(name)];
      const value = held.get(name);
      const isEmptied = !isHeld(value) && (isHeld(before.get(name)) || isHeld(present.get(name)));
      return [name, isEmptied ? null : value];
    }),
  );
}
