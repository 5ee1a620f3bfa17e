import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { sendOnce } from './sendOnce';

const reason = 'Unknown model';

test.each<[status: number, body: unknown, isRefused: boolean, message: string]>([
  [200, { error: true, message: reason }, true, reason],
  [404, { errors: [reason] }, true, reason],
  [410, { code: reason }, true, reason],
  [422, reason, true, reason],
  [200, { error: true }, false, 'Error in CREATE_LEAD API'],
  [400, {}, false, 'Request failed with status code 400'],
  [400, '<html>Bad Request</html>', false, 'Request failed with status code 400'],
  [401, { message: reason }, false, reason],
  [403, { message: reason }, false, reason],
  [408, { message: reason }, false, reason],
  [429, { message: reason }, false, reason],
  [502, { message: reason }, false, reason],
])(
  'a response %i %j to a queued enquiry counts as a refusal: %j',
  async (status, body, isRefused, message) => {
    await configure();
    answer(() => ({ status, body }));
    const data = { outletId: '7001001' };
    const result = await sendOnce({ id: 'a', status: 'synching', data }, data, new AbortController().signal);
    expect(result).toMatchObject({ isRefused, message });
  },
);

test.each([
  [200, null],
  [200, {}],
  [400, { message: reason }],
  [503, '<html>Down</html>'],
])(
  'an enquiry that may exist already isn’t sent if the check for it is answered with %i %j',
  async (status, body) => {
    await configure();
    answer(() => ({ status, body }));
    const entry = { id: 'b', status: 'synching', data: { outletId: '7001001', mayExist: true } } as const;
    sent.length = 0;
    expect(await sendOnce(entry, entry.data, new AbortController().signal)).toMatchObject({ error: true });
    expect(sent).toHaveLength(1);
  },
);
