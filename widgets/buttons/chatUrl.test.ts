import { chatUrl } from './chatUrl';

test('the identity token is added only to a chat URL that starts with https', () => {
  expect(chatUrl('https://chat.example/', 'a+b&c')).toBe(
    'https://chat.example/app-index.html?id_token=a%2Bb%26c',
  );
  expect(chatUrl('http://chat.example/', 'token')).toBeUndefined();
  expect(chatUrl('javascript:alert(1)//', 'token')).toBeUndefined();
  expect(chatUrl('chat', 'token')).toBeUndefined();
  expect(chatUrl(undefined, 'token')).toBeUndefined();
});
