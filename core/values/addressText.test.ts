import { getFullAddress } from './addressText';

test('an address on one line holds the filled parts only, free text first', () => {
  expect(
    getFullAddress({ address_line_7_value: '10350', address_line_2: 'Jl. Melati', address_line_1: ' ' }),
  ).toBe('Jl. Melati , 10350');
  expect(getFullAddress({})).toBe('N/A');
});
