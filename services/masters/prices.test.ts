import { toasts } from '@/backend/toasts';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { fetchTaxChargesDiscountDetails } from './prices';

jest.mock('@/platform/reachability', () => ({ isNetworkAvailable: async () => true }));

const row = (code: string, definedBy?: string) => ({ code, name: code, value: 10, definedBy });

test('a master counts once, for its first category, and a list that is missing says so', async () => {
  await configure({ TAX_FIELDS: true, CHARGES_FIELDS: true, DISCOUNT_FIELDS: true });
  answer(({ path }) => {
    if (path.includes('category=TAX'))
      return { body: { data: [row('VAT'), row('VAT'), row('VAT', 'DEALER')] } };
    if (path.includes('category=CHARGE')) return { body: { data: [row('VAT'), row('FEE')] } };
    return { status: 500, body: { message: 'No discounts today' } };
  });
  const { taxes, charges, discounts } = await fetchTaxChargesDiscountDetails();
  expect(taxes.map(({ _id }) => _id)).toEqual(['VAT', 'VAT-DEALER']);
  expect(charges.map(({ _id }) => _id)).toEqual(['FEE']);
  expect(discounts).toEqual([]);
  expect(toasts).toEqual(['error: No discounts today']);
});
