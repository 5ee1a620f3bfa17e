/*
 * Tests the readers from single values up to whole records. The record tests show which unreadable
 * members are dropped and which invalidate the record. The last table runs the readers for single
 * values by name, with formats that are easily confused.
 */
import {
  asAmount,
  asCount,
  asDay,
  asFlag,
  asId,
  asListOf,
  asNumber,
  asOneOrMore,
  asRecord,
  asText,
  orUnreadable,
} from './readers';

/**
 * The arguments of `asRecord`: the required members, then the optional ones. `as const` keeps them
 * a pair, so that they can be spread into its parameters.
 */
const fields = [{ id: asId }, { year: asText, due: asDay, tags: asListOf(asText) }] as const;
const asRow = asRecord(...fields);

// In the second row, `tags` becomes an empty list because a list reader never returns undefined,
// while the unknown member `other` keeps its `null`. In the third, the empty id invalidates the
// whole record.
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
])('the received record %j is converted to %j', (row, read) => {
  expect(asRow(row)).toEqual(read);
});

test('invalid items of a received list are left out', () => {
  const asRows = asOneOrMore(asRecord(...fields));
  expect(asRows([{ id: 7, other: 1 }, null, {}])).toEqual([{ id: '7', other: 1 }]);
  expect(asRows({ id: 7 })).toEqual([{ id: '7' }]);
  // Without required members, `{}` would be read as a valid record, so this covers the separate
  // check for empty records.
  expect(asOneOrMore(asRecord({}, { year: asText }))({})).toEqual([]);
});

const readers = {
  asDay,
  asFlag,
  asNumber,
  asAmount,
  asCount,
  asText,
  asId,
  amountOrUnreadable: orUnreadable(asAmount),
};

// The same notation can differ by reader: "1.500" is 1.5 as a number, but "1.250" is 1250 as a
// count. In dates, "01/5/2026" has the day first, whereas "12/24/2026" must have the month first,
// since there is no month 24. Dates sent without a time zone are returned without one.
test.each<[keyof typeof readers, unknown, unknown]>([
  ['asDay', '2026-05-01T10:00:00.000Z', '2026-05-01T10:00:00.000Z'],
  ['asDay', '31-05-2026 10:30', '2026-05-31T10:30:00'],
  ['asDay', '24 Dec 2026 7:30 PM', '2026-12-24T19:30:00'],
  ['asDay', '24/12/2026 12:05 AM', '2026-12-24T00:05:00'],
  ['asDay', '01/5/2026', '2026-05-01'],
  ['asDay', 1777629600000, '2026-05-01T10:00:00.000Z'],
  ['asDay', '0000-00-00 00:00:00', undefined],
  ['asDay', '1777629600000', '2026-05-01T10:00:00.000Z'],
  ['asDay', 1777629600, '2026-05-01T10:00:00.000Z'],
  ['asDay', 'Wed, 23 Dec 2026 00:00:00 GMT', '2026-12-23T00:00:00.000Z'],
  ['asDay', 'Thu Dec 24 2026 07:00:00 GMT+0700 (Western Indonesia Time)', '2026-12-24T07:00:00+07:00'],
  ['asDay', '2026-12-24 10:00:00+0700', '2026-12-24 10:00:00+0700'],
  ['asDay', '2026-12-24 10:00:00 UTC', '2026-12-24T10:00:00.000Z'],
  ['asDay', '2026-12-24 10:00:00 +0700', '2026-12-24T10:00:00+07:00'],
  ['asDay', '2026-12-24 10:00:00 +07', '2026-12-24T10:00:00+07:00'],
  ['asDay', '2026/12/24 10:00:00Z', '2026-12-24T10:00:00.000Z'],
  ['asDay', '24 Dec 2026', '2026-12-24'],
  ['asDay', 'December 24, 2026', '2026-12-24'],
  ['asDay', '12/24/2026', '2026-12-24'],
  ['asDay', 'soon', undefined],
  ['asDay', 2026, undefined],
  ['asFlag', 'Y', true],
  ['asFlag', 'No', false],
  ['asFlag', 'later', undefined],
  ['asNumber', '556.517.000', 556517000],
  ['asNumber', '1,234,567', 1234567],
  ['asNumber', '1.500', 1.5],
  ['asNumber', '11,5', 11.5],
  ['asNumber', '1.234,5', 1234.5],
  ['asNumber', '', undefined],
  ['asAmount', '750.000', 750000],
  ['asAmount', '87,465', 87.465],
  ['asAmount', '1,234,567.5', 1234567.5],
  ['asAmount', '750000.00', 750000],
  ['asAmount', '1.234,5', 1234.5],
  ['asAmount', '0.125', 0.125],
  ['asAmount', '1.2.3', undefined],
  ['asCount', '1.250', 1250],
  ['asCount', '1,250', 1250],
  ['asCount', '12.5', 12.5],
  ['amountOrUnreadable', '-', { unreadable: '-' }],
  ['amountOrUnreadable', ' ', undefined],
  ['amountOrUnreadable', 0, 0],
  ['asText', 0, undefined],
  ['asId', 0, '0'],
])('the reader %s converts %j to %j', (name, value, meant) => {
  expect(readers[name](value)).toEqual(meant);
});
