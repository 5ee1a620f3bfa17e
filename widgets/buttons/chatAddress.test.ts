import { chatAddress } from './chatAddress';

test('the identity token goes only to pages that nobody can listen in on', () => {
  expect(chatAddress('https://chat.example/', 'a+b&c')).toBe(
    'https://chat.example/app-index.html?id_token=a%2Bb%26c',
  );
  expect(chatAddress('http://chat.example/', 'token')).toBeUndefined();
  expect(chatAddress('javascript:alert(1)//', 'token')).toBeUndefined();
  expect(chatAddress('chat', 'token')).toBeUndefined();
  expect(chatAddress(undefined, 'token')).toBeUndefined();
});
