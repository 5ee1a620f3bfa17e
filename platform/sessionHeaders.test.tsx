import { readSessionCookie } from './sessionHeaders';

const session = 'sid=1; Expires=Wed, 21 Oct 2026 07:28:00 GMT; Path=/; HttpOnly';

test.each([
  [undefined, undefined],
  [[session], session],
  [[`${session}, AWSALB=x; Expires=Wed, 21 Oct 2026 07:28:00 GMT`], session],
])('the session cookie is read from a response that sets %j', (cookies, expected) => {
  expect(readSessionCookie({ 'set-cookie': cookies })).toBe(expected);
});
