import { createUnansweredRequests } from './unansweredRequests';

const failed = (status?: number) => ({
  error: true,
  data: Object.assign(new Error('Network Error'), { response: status && { status } }),
});

test('if the response to a request is lost, repeated attempts use the same idempotency key', async () => {
  const unanswered = createUnansweredRequests<string>();
  const keys: string[] = [];
  const send = (content: string, answer: { error: boolean }) =>
    unanswered.send(content, key => {
      keys.push(key);
      return Promise.resolve(answer);
    });

  await send('red', failed(400));
  expect(unanswered.has('red')).toBe(false);
  await send('red', failed());
  await send('blue', failed(502));
  await send('red', failed(409));
  expect(unanswered.read()).toEqual(['red', 'blue']);
  await send('red', { error: false });
  expect(unanswered.read()).toEqual(['blue']);
  await send('red', { error: false });

  const [, first, blue, second, third, later] = keys;
  expect([second, third]).toEqual([first, first]);
  expect(new Set([first, blue, later]).size).toBe(3);
});
