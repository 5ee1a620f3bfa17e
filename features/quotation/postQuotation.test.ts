import { toasts } from '@/backend/toasts';
import { t } from '@/i18n/i18n';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { postQuotation } from './postQuotation';

const said = (kind: string, key: 'quotationShared' | 'notAvailable') =>
  `${kind}: ${t(`shareQuatation.errors.${key}`)}`;

test.each([
  [200, {}, true, said('success', 'quotationShared')],
  [400, { message: 'not_available' }, false, said('error', 'notAvailable')],
  [400, { message: ['The price has changed'] }, false, 'error: The price has changed'],
])('a quotation answered with %i %j', async (status, body, isSent, toast) => {
  await configure();
  answer(() => ({ status, body }));
  expect(await postQuotation({ id: 'lead1', total: '1' })).toBe(isSent);
  expect(toasts).toEqual([toast]);
});
