import { answer, configure } from '@/services/testing/cannedAnswers';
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
