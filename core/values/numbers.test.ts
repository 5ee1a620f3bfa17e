import {
  checkNumberWithSingleDot,
  countryPriceFormatter,
  formatNotificationCount,
  getFormatedCord,
  removeExtraDots,
} from './numbers';

test.each([
  [0, '0'],
  [999, '999'],
  [1000000, '1.000.000'],
  [1500.5, '1.500,5'],
  ['1234567.891', '1.234.567,891'],
  [-1234.5, '-1.234,5'],
  [-123456, '-123.456'],
  ['1234,5', '1.234,5'],
  [undefined, 0],
  ['', 0],
])('the price text of %j', (amount, text) => {
  expect(countryPriceFormatter(amount)).toBe(text);
});

test('no amount can be the empty text', () => {
  expect(countryPriceFormatter(null, true)).toBe('');
  expect(countryPriceFormatter(0, true)).toBe('0');
});

test.each([
  ['1.2.', '1.2', '1.2', '1.2'],
  ['1.2.3', '1.2.3', '1.23', '1.23'],
  ['-6.2.1', '6.2.1', '6.21', '-6.21'],
  ['106', '106', '106', '106.'],
])('typed %s: an amount, a coordinate, one dot', (typed, amount, coordinate, oneDot) => {
  expect([checkNumberWithSingleDot(typed), getFormatedCord(typed), removeExtraDots(typed)]).toEqual([
    amount,
    coordinate,
    oneDot,
  ]);
});

test('counts of notifications', () => {
  expect([999, 1000, 1999, 12500, -1, 'many', undefined].map(formatNotificationCount)).toEqual([
    '999',
    '1k+',
    '1k+',
    '12k+',
    '0',
    '0',
    '0',
  ]);
});
