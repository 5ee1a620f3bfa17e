import {
  asDay,
  asFlag,
  asId,
  asListOf,
  asNumber,
  asOneOrMore,
  asRecord,
  asText,
  type Reader,
} from './readers';

const fields = [{ id: asId }, { year: asText, due: asDay, tags: asListOf(asText) }] as const;
const asRow = asRecord(...fields);

test.each([
  [
    { id: 7, year: 2019, due: '2026-05-01', tags: ['a', 1, {}] },
    { id: '7', year: '2019', due: '2026-05-01', tags: ['a', '1'] },
  ],
  [
    { id: '7', year: null, due: '', tags: {}, other: null },
    { id: '7', tags: [], other: null },
  ],
  [{ id: '', year: '2019' }, undefined],
  ['page', undefined],
])('%j is read as %j', (row, read) => {
  expect(asRow(row)).toEqual(read);
});

test('a list holds what can be read', () => {
  const asRows = asOneOrMore(asRecord(...fields));
  expect(asRows([{ id: 7, other: 1 }, null, {}])).toEqual([{ id: '7', other: 1 }]);
  expect(asRows({ id: 7 })).toEqual([{ id: '7' }]);
  expect(asOneOrMore(asRecord({}, { year: asText }))({})).toEqual([]);
});

test.each<[Reader<unknown>, unknown, unknown]>([
  [asDay, '2026-05-01T10:00:00.000Z', '2026-05-01T10:00:00.000Z'],
  [asDay, '31-05-2026 10:30', '2026-05-31 10:30'],
  [asDay, '01/5/2026', '2026-05-01'],
  [asDay, 1777629600000, '2026-05-01T10:00:00.000Z'],
  [asDay, '0000-00-00 00:00:00', undefined],
  [asDay, '1777629600000', undefined],
  [asDay, 2026, undefined],
  [asFlag, 'Y', true],
  [asFlag, 'No', false],
  [asFlag, 'later', undefined],
  [asNumber, '556.517.000', 556517000],
  [asNumber, '1,234,567', 1234567],
  [asNumber, '1.500', 1.5],
])('%p reads %j as %j', (read, value, meant) => {
  expect(read(value)).toBe(meant);
});
