import { emptiedSince, namesHeldBy } from '@/core/values/heldFields';
import { without } from '@/core/values/without';
import { type PrebookingAddress, type PrebookingFields } from '@/services/zep/prebookingRecord';

/** What a form says, in the record's words: when it was filled, and now */
type Told<Fields> = { filled: Fields; now: Fields };

const byName = (fields: object) => new Map<string, unknown>(Object.entries(fields));
const isBlank = (value: unknown) => value === undefined || value === '';

/** Choices that hang on the one before, each with the names under which a record holds it */
const chains = [
  ['model', 'variant', 'color'].map(name => [name, `${name}_code`]),
  ['manufacturer', 'old_model', 'old_variant', 'old_color'].map(name => [name, `${name}_code`]),
  [3, 4, 5, 6, 7].map(level => ['code', 'name', 'value'].map(part => `address_line_${level}_${part}`)),
];

/** Another model takes no variant of the one before, be it shown or not. */
function lostWith(changes: object, stored: object, now: object) {
  const names = chains.flatMap(chain => {
    const changed = chain.findIndex(link => link.some(name => name in changes));
    return changed < 0 ? [] : chain.slice(changed + 1).flat();
  });
  return emptiedSince(
    names.filter(name => name in stored),
    now,
  );
}

function changedFields<Fields extends object>(
  stored: Fields,
  { filled, now }: Told<Fields>,
  isCompleted: boolean,
) {
  const [held, before] = [byName(stored), byName(filled)];
  const isUntouched = (name: string, value: unknown) =>
    JSON.stringify(value) === JSON.stringify(before.get(name));
  const isAdded = (name: string, value: unknown) => isCompleted && isBlank(held.get(name)) && !isBlank(value);
  const changes = {
    ...without(now, (name, value) => isUntouched(name, value) && !isAdded(name, value)),
    ...emptiedSince(namesHeldBy(filled), now),
  };
  return { ...changes, ...lostWith(changes, stored, now) };
}

/** The list of addresses is replaced whole, so each goes out with all that is stored of it. */
function addressesOver(
  present: PrebookingFields,
  { filled, now }: Told<PrebookingFields>,
  isCompleted: boolean,
): PrebookingAddress[] {
  const entry = (at: number, stored: PrebookingAddress = {}): PrebookingAddress => {
    const told = { filled: filled.address?.[at] ?? {}, now: now.address?.[at] ?? {} };
    const address = { ...stored, ...changedFields(stored, told, isCompleted) };
    return without(address, (_, value) => value === null);
  };
  const billing = entry(0, present.address?.[0]);
  // Not every form asks for it.
  if (now.isSameAsBillingAddress ?? present.isSameAsBillingAddress) return [billing, billing];
  // Of a copy of the bill's address, nothing stays.
  const isCopy = present.isSameAsBillingAddress && now.address?.[1];
  return [billing, isCopy || entry(1, present.address?.[1])];
}

/**
 * What a form writes over a stored record: what somebody has changed in it, and what followed from that. All else stays as
 * it is stored by now: what the form didn't show, couldn't read or words in its own way, and what others have changed
 * meanwhile. `isCompleted` when something new comes of the record, such as a booking: then the form adds what is lacking.
 */
export function changesOver(present: PrebookingFields, told: Told<PrebookingFields>, isCompleted: boolean) {
  const changes = changedFields(present, told, isCompleted);
  return { ...changes, ...(changes.address && { address: addressesOver(present, told, isCompleted) }) };
}
