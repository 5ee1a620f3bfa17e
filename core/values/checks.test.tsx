import { isValidUrl, validateEmailRegex } from './checks';

// This file ends in .tsx, because such tests run with the phone's URL class, which differs from that of Node.
test('invalid URLs and e-mail addresses are refused', () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const urls = [
    'https://a.co/b?c',
    'http://localhost:1',
    'ftp://a.co',
    'mailto:a@b.co',
    'a.co',
    'https://',
    'https://a b.co',
    '',
  ];
  expect(urls.filter(isValidUrl)).toEqual(['https://a.co/b?c', 'http://localhost:1']);
  expect(
    ['a@b.co', 'a.b-c@d-e.co.id', 'a@b', 'a b@c.co', `${'a'.repeat(50)}!`].filter(validateEmailRegex),
  ).toEqual(['a@b.co', 'a.b-c@d-e.co.id']);
});
