import { getFullAddress } from './addressText';

test('an address on one line leaves out the empty parts', () => {
  expect(
    getFullAddress({ address_line_7_value: '10350', address_line_2: 'Jl. Melati', address_line_1: ' ' }),
  ).toBe('Jl. Melati , 10350');
  expect(getFullAddress({})).toBe('N/A');
});
