import { asDay, asId, asListOf, asOneOrMore, asRecord, asText, asWholeRecord } from './readers';

const fields = [{ id: asId }, { year: asText, due: asDay, tags: asListOf(asText) }] as const;
const asRow = asRecord(...fields);

test.each([
  [
    { id: 7, year: 2019, due: '2026-05-01', tags: ['a', 1, {}] },
    { id: '7', year: '2019', due: '2026-05-01', tags: ['a', '1'] },
  ],
  [
    { id: '7', year: null, due: '', tags: {}, other: 1 },
    { id: '7', tags: [] },
  ],
  [{ id: '', year: '2019' }, undefined],
  ['page', undefined],
])('%j is read as %j', (row, read) => {
  expect(asRow(row)).toEqual(read);
});

test('a list holds what can be read, and a record that goes back whole keeps the rest', () => {
  const asRows = asOneOrMore(asWholeRecord(...fields));
  expect(asRows([{ id: 7, other: 1 }, null, {}])).toEqual([{ id: '7', other: 1 }]);
  expect(asRows({ id: 7 })).toEqual([{ id: '7' }]);
  expect(asOneOrMore(asRecord({}, { year: asText }))({})).toEqual([]);
});
