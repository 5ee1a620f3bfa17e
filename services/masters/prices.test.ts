import { toasts } from '@/backend/toasts';
import { memberOf } from '@/core/values/outsideValues';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { fetchBaseCurrenciesList } from './currencies';
import { fetchSellingPrice, fetchTaxChargeDiscountList, fetchTaxChargesDiscountDetails } from './prices';

jest.mock('@/platform/reachability', () => ({ isNetworkAvailable: async () => true }));

const row = (code: string, definedBy?: string) => ({ code, name: code, value: 10, definedBy });

test('each tax, charge or discount is listed once, in its first category, and a failed list shows an error', async () => {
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

test.each<[unknown, Record<'price' | 'charge' | 'percentage' | 'exchangeRate', unknown>]>([
  ['11,5', { price: 11.5, charge: 11.5, percentage: 11.5, exchangeRate: 11.5 }],
  ['750.000', { price: 750_000, charge: 750_000, percentage: 750, exchangeRate: 750 }],
  ['', { price: 0, charge: undefined, percentage: undefined, exchangeRate: undefined }],
  ['on request', { price: 'failure', charge: 'failure', percentage: 'failure', exchangeRate: 'failure' }],
])('the amount %j: one that nobody can read is a failure, never 0', async (amount, expected) => {
  await configure();
  const readFrom = async (data: object, ask: () => Promise<{ error: boolean; data?: unknown }>) => {
    answer(() => ({ body: { data: [data] } }));
    const result = await ask();
    return result.error ? 'failure' : result.data;
  };
  const masterOf = async (valueType: string) => {
    const data = { ...row('VAT'), value: amount, valueType };
    const masters = await readFrom(data, () => fetchTaxChargeDiscountList('TAX'));
    return masters === 'failure' ? masters : memberOf(memberOf(masters, '0'), 'actual_value');
  };
  const currency = { type: 'USD', exchangeRate: amount };
  const currencies = await readFrom(currency, () => fetchBaseCurrenciesList(''));
  expect({
    price: await readFrom({ sellingPriceDetails: [{ price1: amount }] }, () => fetchSellingPrice('')),
    charge: await masterOf('2'),
    percentage: await masterOf('1'),
    exchangeRate: currencies === 'failure' ? currencies : memberOf(memberOf(currencies, '0'), 'exchangeRate'),
  }).toEqual(expected);
});
