import { getFullAddress } from './addressText';

test('blanks and empty parts of an address are left out when it is shown on one line', () => {
  expect(
    getFullAddress({ address_line_7_value: '10350', address_line_2: 'Jl. Melati ', address_line_1: ' ' }),
  ).toBe('Jl. Melati , 10350');
  expect(getFullAddress({})).toBe('N/A');
});
