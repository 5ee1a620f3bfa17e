import { toasts } from '@/backend/toasts';
import { store } from '@/core/store/store';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { getAllCurrenicesList } from './currencies';
import { fetchSellingPrice, fetchTaxChargesDiscountDetails } from './prices';

jest.mock('@/platform/reachability', () => ({ isNetworkAvailable: async () => true }));

const row = (code: string, definedBy?: string) => ({ code, name: code, value: 10, definedBy });

test('a tax, charge or discount that is in several lists appears only once', async () => {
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

test.each<[unknown, Record<'price' | 'charge' | 'percentage', unknown>]>([
  ['11,5', { price: 11.5, charge: 11.5, percentage: 11.5 }],
  ['750.000', { price: 750_000, charge: 750_000, percentage: 750 }],
  [' ', { price: 0, charge: undefined, percentage: undefined }],
  ['-', { price: 'failure', charge: { unreadable: '-' }, percentage: { unreadable: '-' } }],
])('the amount %j of a price, charge or percentage is read as %j', async (amount, expected) => {
  await configure({ TAX_FIELDS: true });
  const masters = [
    { ...row('FEE'), value: amount, valueType: '2' },
    { ...row('VAT'), value: amount, valueType: '1' },
  ];
  answer(({ path }) => ({
    body: {
      data: path.includes('vehicleTaxCharges') ? masters : [{ sellingPriceDetails: [{ price1: amount }] }],
    },
  }));
  const price = await fetchSellingPrice('');
  const [charge, percentage] = (await fetchTaxChargesDiscountDetails()).taxes;
  expect({
    price: price.error ? 'failure' : price.data,
    charge: charge?.actual_value,
    percentage: percentage?.actual_value,
  }).toEqual(expected);
});

test("a currency with an unreadable exchange rate isn't offered", async () => {
  await configure();
  const dollars = ['USD', 'SGD'].map(code => ({
    code,
    name: code,
    exchangeRate: code === 'USD' ? '-' : 0.00008,
  }));
  answer(({ path }) => ({
    body: {
      data: path.includes('base_currency') ? [{ type: 'IDR', value: 'Rupiah', exchangeRate: '-' }] : dollars,
    },
  }));
  await getAllCurrenicesList();
  expect(store.getState().auth.currency).toEqual([
    { _id: 'IDR', value: 'Rupiah' },
    { _id: 'SGD', value: 'SGD', exchangeRate: 0.00008 },
  ]);
});
