import { createRecordMerge } from './recordMerge';

type Value = string | null | undefined;
const hidden = undefined;
const empty = null;
const refused = 'refused';
const loseAnswer = () => Promise.resolve({ error: true, data: new Error('Network request failed') });

/** Each case follows a single field. `sent` is the value of an earlier save whose response was lost. */
test.each<[string, Value, Value, Value, Value, Value, Value?]>([
  // what happens,                            opened, initial, current, stored, saved, sent
  ['nobody touches it', 'A', 'A', 'A', 'A', 'A'],
  ['it is changed', 'A', 'A', 'B', 'A', 'B'],
  ['it is emptied', 'A', 'A', empty, 'A', empty],
  ['somebody else has changed it', 'A', 'A', 'A', 'C', 'C'],
  ['two people change it', 'A', 'A', 'B', 'C', refused],
  ['the form can’t read it', 'A', empty, empty, 'A', 'A'],
  ['the form hides it', 'A', hidden, hidden, 'A', 'A'],
  ['the form hides it when the settings are loaded', 'A', 'A', hidden, 'A', 'A'],
  ['the form shows it when the settings are loaded', 'A', hidden, 'A', 'C', 'C'],
  ['it was hidden, and no longer applies', 'A', hidden, empty, 'A', empty],
  ['the form has a default value for it', empty, 'D', 'D', empty, empty],
  ['the default value is changed', empty, 'D', 'B', empty, 'B'],
  ['somebody else fills it in', empty, 'D', 'D', 'C', 'C'],
  ['a save that has worked is repeated', 'A', 'A', 'B', 'B', 'B', 'B'],
  ['it is changed again after a save that has worked', 'A', 'A', 'E', 'B', 'E', 'B'],
  ['it is changed back after a save that has worked', 'A', 'A', 'A', 'B', 'A', 'B'],
  ['it is changed back after a save that has failed', 'A', 'A', 'A', 'A', 'A', 'B'],
  ['somebody else changes it after a save', 'A', 'A', 'A', 'C', 'C', 'B'],
  ['two people change it after a save', 'A', 'A', 'E', 'C', refused, 'B'],
])('a field is saved correctly if %s', async (_, ...[opened, initial, current, stored, saved, sent]) => {
  const record = (field: Value) => ({ field });
  const merge = createRecordMerge(field => field);
  const versions = { opened: record(opened), initial: record(initial) };
  if (sent) await merge({ ...versions, current: record(sent), stored: record(opened) }).send(loseAnswer);
  const { fields, hasConflict } = merge({ ...versions, current: record(current), stored: record(stored) });
  expect(hasConflict ? refused : (('field' in fields ? fields.field : stored) ?? null)).toBe(saved);
});

const vehicle = { model: 'ARN', color: 'RED' };

test.each([
  ['a change also saves missing related fields', { color: 'BLU' }, { color: 'BLU', currency: 'IDR' }],
  ['a change leaves unrelated fields alone', { comment: 'Soon' }, { comment: 'Soon', currency: undefined }],
  ['a renamed address level doesn’t count as a change', { level_name: 'Region' }, { level_name: 'Province' }],
])('%s', (_, changes, expected) => {
  const merge = createRecordMerge(
    field => (field === 'comment' ? field : 'vehicle'),
    field => field === 'level_name',
  );
  const record = { ...vehicle, level_name: 'Province' };
  const initial = { ...record, currency: 'IDR' };
  const { fields } = merge({ opened: record, stored: record, initial, current: { ...initial, ...changes } });
  expect(fields).toEqual({ ...record, ...expected });
});

test('a save is refused if somebody else has changed a related field', () => {
  const merge = createRecordMerge(() => 'sale');
  const opened = { model: 'ARN', taxes: [{ id: 'PPN', taxes_value: '53.317.000' }], total: 7 };
  const current = { ...opened, model: 'CKR' };
  const isRefused = (stored: object) => merge({ opened, stored, initial: opened, current }).hasConflict;
  const rewritten = [{ _id: 'row 1', actual_value: '', taxes_value: 53_317_000, id: 'PPN' }];
  expect(isRefused({ ...opened, taxes: rewritten, total: '7' })).toBe(false);
  expect(isRefused({ ...opened, total: 8 })).toBe(true);
});
