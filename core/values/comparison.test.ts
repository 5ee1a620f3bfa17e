import { isAlike, isEqual } from './comparison';

const name = '0b2f-1_signature.jpg';
const url = `https://signatures.s3.amazonaws.com/${name}`;

test.each<[sent: unknown, stored: unknown]>([
  [url, name],
  [url, `/signatures/${name}`],
  [url, `https://files.example/2030/${name}`],
  [
    [url, null],
    [`2030/${name}`, ''],
  ],
])('the file %j can be stored as %j', (sent, stored) => {
  expect(isAlike(sent, stored)).toBe(true);
  expect(isEqual(sent, stored)).toBe(false);
});

test.each<[sent: unknown, stored: unknown]>([
  [url, 'another_signature.jpg'],
  [url, null],
  ['https://files.example/', ''],
  [[url], [name, name]],
  [[url], name],
  ['07/08', '06/08'],
  ['Jl. Melati 1/2', 'Jl. Mawar 1/2'],
  ['2030/01/31', '2030/02/31'],
  ['A/N.Budi', 'U/N.Budi'],
])('%j isn’t the same as %j', (sent, stored) => {
  expect(isAlike(sent, stored)).toBe(false);
});
