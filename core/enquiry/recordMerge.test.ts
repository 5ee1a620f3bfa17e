import { createRecordMerge } from './recordMerge';

type Value = string | null | undefined;
const hidden = undefined;
const empty = null;
const refused = 'refused';
const loseAnswer = () => Promise.resolve({ error: true, data: new Error('Network request failed') });

/** Each case follows a single field. `sent` is the value of an earlier save whose response was lost. */
test.each<[string, Value, Value, Value, Value, Value, Value?]>([
  // what happens,                            opened, initial, current, stored, saved, sent
  ['an unchanged field keeps its value', 'A', 'A', 'A', 'A', 'A'],
  ['a changed field gets its new value', 'A', 'A', 'B', 'A', 'B'],
  ['an emptied field becomes empty', 'A', 'A', empty, 'A', empty],
  ['a field that only another user has changed keeps their value', 'A', 'A', 'A', 'C', 'C'],
  ['a field that two users have changed causes a conflict', 'A', 'A', 'B', 'C', refused],
  ['a field that the form can’t read keeps its value', 'A', empty, empty, 'A', 'A'],
  ['a hidden field keeps its value', 'A', hidden, hidden, 'A', 'A'],
  ['a field that disappears when settings are loaded keeps its value', 'A', 'A', hidden, 'A', 'A'],
  ['a field that appears when settings are loaded keeps another user’s value', 'A', hidden, 'A', 'C', 'C'],
  ['a hidden field that no longer applies becomes empty', 'A', hidden, empty, 'A', empty],
  ['an unchanged default value isn’t saved', empty, 'D', 'D', empty, empty],
  ['a changed default value is saved', empty, 'D', 'B', empty, 'B'],
  ['a default value doesn’t replace another user’s value', empty, 'D', 'D', 'C', 'C'],
  ['a repeated save after a lost response causes no conflict', 'A', 'A', 'B', 'B', 'B', 'B'],
  ['a field changed again after a lost response gets its newest value', 'A', 'A', 'E', 'B', 'E', 'B'],
  ['a field changed back after a lost response gets its old value', 'A', 'A', 'A', 'B', 'A', 'B'],
  ['a field changed back after a failed save keeps its old value', 'A', 'A', 'A', 'A', 'A', 'B'],
  ['a field changed by another user after a lost response keeps their value', 'A', 'A', 'A', 'C', 'C', 'B'],
  ['a field changed by two users after a lost response causes a conflict', 'A', 'A', 'E', 'C', refused, 'B'],
])('when an edited record is saved, %s', async (_, ...[opened, initial, current, stored, saved, sent]) => {
  const record = (field: Value) => ({ field });
  const merge = createRecordMerge(field => field);
  const versions = { opened: record(opened), initial: record(initial) };
  if (sent) await merge({ ...versions, current: record(sent), stored: record(opened) }).send(loseAnswer);
  const { fields, hasConflict } = merge({ ...versions, current: record(current), stored: record(stored) });
  expect(hasConflict ? refused : (('field' in fields ? fields.field : stored) ?? null)).toBe(saved);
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
