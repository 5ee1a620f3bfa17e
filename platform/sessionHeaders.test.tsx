import { readSessionCookie } from './sessionHeaders';

const session = 'sid=1; Expires=Wed, 21 Oct 2026 07:28:00 GMT; Path=/; HttpOnly';

test.each([
  [undefined, undefined],
  [[session], session],
  [[`${session}, AWSALB=x; Expires=Wed, 21 Oct 2026 07:28:00 GMT`], session],
])('from the response cookies %j, the session cookie %j is read', (cookies, expected) => {
  expect(readSessionCookie({ 'set-cookie': cookies })).toBe(expected);
});
