import { sequencesOf } from '@/backend/sequencesOf';
import { createRecordMerge } from './recordMerge';

type Fields = Record<string, unknown>;

/** What a service stores of the values that it receives */
const services: Record<string, (value: unknown) => unknown> = {
  'stores what it receives': value => value ?? undefined,
  'leaves out 0 and stores numbers as numbers': value =>
    typeof value === 'string' && /^\d+$/.test(value) ? String(Number(value)) : value || undefined,
};

const groups = { contact: ['phone', 'wantsCall'], vehicle: ['quantity', 'currency'] };
type Group = keyof typeof groups;
const groupOf = (field: string) => (groups.contact.includes(field) ? 'contact' : 'vehicle');

const record = { phone: '7', quantity: 1 };
/** The form shows a default value for the currency, which the record lacks. */
const initial = { ...record, wantsCall: null, currency: 'IDR' };
/** The values that a person gives these fields one after the other */
const choices = { phone: ['7', '07', '8'], wantsCall: [null, 0], quantity: [1, 0] };
type Choice = keyof typeof choices;

const lost = { error: true, data: new Error('Network request failed') };
const refusal = { error: true, data: Object.assign(new Error(), { response: { status: 400 } }) };
/** What can happen to a save: whether the service carries it out, and its response */
const saves = {
  'a save': { arrives: true, result: { error: false } },
  'a save without a response': { arrives: true, result: lost },
  'a save that never arrives': { arrives: false, result: lost },
  'a refused save': { arrives: false, result: refusal },
};

const isSaved = (one: Fields, other: Fields, group: Group) =>
  groups[group].every(field => (one[field] ?? null) === (other[field] ?? null));

/** A form that is open, and what really happens to its record */
function open(stores: (value: unknown) => unknown, isNew: boolean) {
  const merge = createRecordMerge(groupOf);
  const written = (fields: Fields): Fields =>
    Object.fromEntries(Object.entries(fields).map(([field, value]) => [field, stores(value)]));
  let current: Fields = initial;
  let stored: Fields = record;
  /** What the record contains if the person's own save is carried out and nobody else's */
  const wanted = () =>
    Object.fromEntries(
      Object.values(groups).flatMap(fields => {
        const isTouched = fields.some(field => current[field] !== Reflect.get(initial, field));
        return fields.map(field => [field, Reflect.get(isTouched || isNew ? current : record, field)]);
      }),
    );
  const sent: Fields[] = [];

  return {
    change(field: Choice) {
      const values: unknown[] = choices[field];
      current = { ...current, [field]: values[(values.indexOf(current[field]) + 1) % values.length] };
    },

    /** A colleague changes a field, or saves the same as this form. */
    changeByColleague(fields: Fields = wanted()) {
      stored = written({ ...stored, ...fields });
    },

    /** Saves the form. Returns what is wrong with the stored record. */
    async save({ arrives, result }: (typeof saves)[keyof typeof saves]): Promise<string | undefined> {
      const before = stored;
      const own = wanted();
      const known = [record, own, ...sent.map(written)];
      const theirs = (['contact', 'vehicle'] as const).filter(
        group => !known.some(version => isSaved(version, before, group)),
      );
      // Somebody else's change is in the way if the person has changed the same group, or if it also contains a value
      // that the person has sent and then taken back.
      const isInTheWay = theirs.some(group =>
        groups[group].some(
          field =>
            current[field] !== Reflect.get(initial, field) ||
            (before[field] !== undefined &&
              before[field] !== stores(own[field]) &&
              sent.some(fields => before[field] === stores(fields[field]))),
        ),
      );
      const { fields, hasConflict, send } = merge({ opened: record, stored, initial, current, isNew });
      if (hasConflict !== isInTheWay) return hasConflict ? 'refused for no reason' : 'a change is replaced';
      if (hasConflict) return undefined;
      await send(() => {
        if (arrives) stored = written({ ...stored, ...fields });
        return Promise.resolve(result);
      });
      if (result === lost) sent.push(own);
      if (!arrives) return undefined;
      const wrong = (['contact', 'vehicle'] as const).find(
        group => !isSaved(theirs.includes(group) ? before : written(own), stored, group),
      );
      return wrong && `${wrong}: ${JSON.stringify(stored)} instead of ${JSON.stringify(own)}`;
    },
  };
}

type Form = ReturnType<typeof open>;
const steps: [string, (form: Form) => unknown][] = [
  ...(['phone', 'wantsCall', 'quantity'] as const).map((field): (typeof steps)[number] => [
    `the person changes ${field}`,
    form => form.change(field),
  ]),
  ...(['a save without a response', 'a save that never arrives', 'a refused save'] as const).map(
    (name): (typeof steps)[number] => [name, form => form.save(saves[name])],
  ),
  ['a colleague answers wantsCall', form => form.changeByColleague({ wantsCall: 1 })],
  ['a colleague changes currency', form => form.changeByColleague({ currency: 'USD' })],
  ['a colleague saves the same', form => form.changeByColleague()],
];

describe.each(Object.entries(services))('with a service that %s', (_, stores) => {
  test.each([
    ['an edited record', false],
    ['a new record', true],
  ])('after every sequence of up to four steps, %s is saved correctly or refused', async (__, isNew) => {
    for (const story of sequencesOf(steps, 4)) {
      const form = open(stores, isNew);
      const told = [];
      for (const [name, take] of [...story, ['a save', (one: Form) => one.save(saves['a save'])] as const]) {
        const fault = await take(form);
        told.push(name);
        if (fault) expect([...told, fault]).toEqual([]);
      }
    }
  });
});

const hidden = undefined;
const empty = null;

test.each([
  // what happens,                                      opened, initial, current, saved
  ['an emptied field becomes empty', 'A', 'A', empty, empty],
  ['a field that the form can’t read keeps its value', 'A', empty, empty, 'A'],
  ['a hidden field keeps its value', 'A', hidden, hidden, 'A'],
  ['a field that disappears when settings are loaded keeps its value', 'A', 'A', hidden, 'A'],
  ['a hidden field that no longer applies becomes empty', 'A', hidden, empty, empty],
  ['an unchanged default value isn’t saved', empty, 'D', 'D', empty],
  ['a changed default value is saved', empty, 'D', 'B', 'B'],
  ['the default value 0 of a field that appears later isn’t saved', empty, hidden, 0, empty],
  ['a corrected number in a field that appears later is saved', '7', hidden, '07', '07'],
])('when an edited record is saved, %s', (_, ...[opened, initial, current, saved]) => {
  const [record, first, now] = [opened, initial, current].map(field => ({ field }));
  const { fields } = createRecordMerge(field => field)({
    ...{ opened: { ...record }, stored: { ...record } },
    ...{ initial: { ...first }, current: { ...now } },
  });
  expect({ ...record, ...fields }).toEqual({ field: saved });
});

const vehicle = { model: 'ARN', color: 'RED' };

test.each([
  ['a changed field is saved with its related fields', { color: 'BLU' }, { color: 'BLU', currency: 'IDR' }],
  ['a new comment changes no other field', { comment: 'Soon' }, { comment: 'Soon', currency: undefined }],
  ['a renamed address level doesn’t count as a change', { level_name: 'Region' }, { level_name: 'Province' }],
])('when an edited record is saved, %s', (_, changes, expected) => {
  const merge = createRecordMerge(
    field => (field === 'comment' ? field : 'vehicle'),
    field => field === 'level_name',
  );
  const stored = { ...vehicle, level_name: 'Province' };
  const first = { ...stored, currency: 'IDR' };
  const { fields } = merge({ opened: stored, stored, initial: first, current: { ...first, ...changes } });
  expect(fields).toEqual({ ...stored, ...expected });
});

test('the default value 0 stays if an earlier save whose response was lost has stored it', async () => {
  const merge = createRecordMerge(() => 'vehicle');
  const first = { ...vehicle, isScrapped: 0 };
  const versions = { opened: vehicle, initial: first };
  await merge({ ...versions, stored: vehicle, current: { ...first, color: 'BLU' } }).send(() =>
    Promise.resolve(lost),
  );
  const { fields } = merge({ ...versions, stored: { ...first, color: 'BLU' }, current: first });
  expect(fields).toEqual(first);
});

test('a service that writes an amount in another way hasn’t changed it', () => {
  const opened = { model: 'ARN', taxes: [{ id: 'PPN', taxes_value: '53.317.000' }], total: 7 };
  const stored = {
    ...opened,
    taxes: [{ _id: 'row 1', actual_value: '', taxes_value: 53_317_000, id: 'PPN' }],
  };
  const current = { ...opened, model: 'CKR' };
  const { hasConflict } = createRecordMerge(() => 'sale')({ opened, stored, initial: opened, current });
  expect(hasConflict).toBe(false);
});
