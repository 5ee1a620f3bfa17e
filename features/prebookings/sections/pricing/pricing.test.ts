import { toasts } from '@/backend/toasts';
import { createFieldRules } from '@/features/prebookings/fieldRules';
import { agreedRows } from '@/features/pricing/agreedRows';
import { restoredRows, rowsOf } from '@/features/pricing/priceRows';
import { type TaxChargeDiscountItem } from '@/services/masters/prices';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { generatePricingDetailsPayload, priceWithHiddenRows } from './pricingPayload';
import { validatePricingDetails } from './pricingRules';
import { initialPricingDetails } from './pricingState';

const fields = createFieldRules();

const master = (_id: string, actual_value: number): TaxChargeDiscountItem => ({
  _id,
  value: _id,
  valueType: '1',
  isTaxCalculationOnCharge: true,
  actual_value,
  definedBy: 'TVQ',
});

const lists = {
  currencyList: [{ _id: 'IDR', value: 'Rupiah', exchangeRate: 2 }],
  taxList: [master('VAT', 11)],
  chargesList: [],
  discountList: [master('OFF', 5)],
};

test('reopening a pre-booking restores its saved price, taxes and discounts', async () => {
  await configure({ TAX_FIELDS: true, DISCOUNT_FIELDS: true, PREBOOKING_PRICING_CURRENCY: true });
  const saved = {
    taxes: [
      { id: 'VAT', taxes_name: 'VAT', taxes_value: '100', actual_value: '10' },
      { id: 'GONE', taxes_name: 'Gone', taxes_value: '1', actual_value: 1 },
    ],
    discounts: [{ id: 'OFF', discount_name: 'OFF', discount_value: '0', actual_value: 'none' }],
  };
  const pricing = {
    ...initialPricingDetails,
    ...lists,
    basePrice: 1000,
    ...restoredRows(saved, lists),
    currencyValue: { selectedList: lists.currencyList, text: 'Rupiah' },
  };
  // Compare the price as it is sent, because JSON leaves out undefined values.
  expect(JSON.parse(JSON.stringify(generatePricingDetailsPayload(pricing, fields)))).toEqual({
    base_price: '1000',
    currency_id: 'IDR',
    currency_name: 'Rupiah',
    taxes: [
      {
        taxes_name: 'VAT',
        taxes_value: '100',
        taxes_percentage: 10,
        id: 'VAT',
        definedBy: 'TVQ',
        actual_value: 10,
      },
      // The back end's list of taxes no longer contains this tax, so it is sent as it was stored.
      saved.taxes[1],
    ],
    charges: [],
    discounts: [
      { discount_name: 'OFF', discount_value: '0', discount_percentage: 0, id: 'OFF', actual_value: 0 },
    ],
    totalPrice: 1101,
    totalPriceWithoutTax: 1000,
  });
});

test('a stored tax, charge or discount is restored even if some of its fields are missing', () => {
  const [vat] = lists.taxList;
  const chargesList = [{ ...master('FEE', 7), valueType: '2' }];
  const rows = restoredRows(
    {
      taxes: [{ id: 'VAT', taxes_name: 'VAT', taxes_value: '110', taxes_percentage: 11, actual_value: 11 }],
      charges: [{ id: 'FEE', charges_name: 'Fee', charges_value: '18.500', actual_value: 0 }],
      discounts: [
        { id: 'OFF', discount_name: 'Off', discount_value: '50', discount_percentage: 5, actual_value: 0 },
      ],
    },
    { ...lists, chargesList, taxList: vat ? [{ ...vat, valueType: undefined }] : [] },
  );
  expect(Object.values(rows).flat()).toMatchObject([
    { valueType: '1', actual_value: 11 },
    { valueType: '2', actual_value: 18_500 },
    { valueType: '1', actual_value: 5 },
  ]);
});

test('if the back end doesn’t tell whether a discount is taxed, this is derived from the stored taxes', () => {
  const discountList = [{ ...master('OFF', 5), isTaxCalculationOnCharge: undefined }];
  const marks = ['104,5', '110'].map(taxes_value => {
    const taxes = [{ id: 'VAT', taxes_name: 'VAT', taxes_value, actual_value: 11 }];
    const discounts = [{ id: 'OFF', discount_name: 'Off', discount_value: '50', actual_value: 5 }];
    const { appliedDiscounts } = agreedRows({ taxes, discounts }, 1000, { ...lists, discountList });
    return !!appliedDiscounts[0]?.isTaxCalculationOnCharge;
  });
  expect(marks).toEqual([true, false]);
});

test.each([
  ['the fee and the offer', '63,25', 638.25],
  ['only the offer', '55', 630],
  ['only the fee', '118,25', 693.25],
])(
  'a price with taxes on %s keeps its taxes and its total after the fee and the offer have ended',
  async (_, taxes_value, totalPrice) => {
    await configure({ TAX_FIELDS: true });
    const stored = {
      base_price: '1.000',
      taxes: [{ id: 'VAT', taxes_name: 'VAT', taxes_value, actual_value: 11 }],
      charges: [{ id: 'FEE', charges_name: 'Fee', charges_value: '75' }],
      discounts: [{ id: 'OFFER', discount_name: 'Offer', discount_value: '500' }],
    };
    const price = priceWithHiddenRows(stored, { ...lists, basePrice: 1000, lacksRows: false });
    expect(price).toMatchObject({ taxes: [{ taxes_value }], totalPrice });
  },
);

test('even a price with many charges that have ended keeps its taxes', () => {
  const charges = Array.from({ length: 15 }, (_, at) => ({
    id: `FEE-${at}`,
    charges_name: 'Fee',
    charges_value: '100',
  }));
  const taxes = [{ id: 'VAT', taxes_name: 'VAT', taxes_value: '275', actual_value: 11 }];
  const { appliedCharges } = agreedRows({ taxes, charges }, 1000, lists);
  expect(appliedCharges.every(row => row.isTaxCalculationOnCharge)).toBe(true);
});

test.each([11.5, '11.5', '11,5'])(
  'a tax of %j percent is recalculated for a new base price even if the tax is no longer offered',
  taxes_percentage => {
    const taxes = [{ id: 'GONE', taxes_name: 'Gone', taxes_value: '115', taxes_percentage }];
    expect(
      priceWithHiddenRows({ base_price: '1.000', taxes }, { ...lists, basePrice: 3000, lacksRows: false })
        .taxes,
    ).toMatchObject([{ taxes_value: '345' }]);
  },
);

test('the pricing step reports a missing currency and a missing base price', async () => {
  const field = (name: string) => ({ [`PREBOOKING_${name}`]: true, [`PREBOOKING_${name}_MANDATORY`]: true });
  await configure({ ...field('PRICING_CURRENCY'), ...field('BASE_PRICE') });
  answer(() => ({ body: {} }));
  const currencyValue = { selectedList: lists.currencyList, text: 'Rupiah' };
  expect(validatePricingDetails({ ...initialPricingDetails, basePrice: 1 }, fields)).toBe(false);
  expect(validatePricingDetails({ ...initialPricingDetails, currencyValue }, fields)).toBe(false);
  expect(validatePricingDetails({ ...initialPricingDetails, currencyValue, basePrice: 1 }, fields)).toBe(
    true,
  );
  expect(toasts.map(text => text.split('.').at(-1)).slice(0, 2)).toEqual(['enterCurrency', 'enterBasePrice']);
});

test.each([
  [999, {}, true],
  [1000, {}, false],
  [1000, { lacksRows: true }, true],
  [1000, { basePrice: 0 }, true],
])('the pricing step with a discount of %d and %j may be left: %s', async (actual_value, price, isValid) => {
  await configure();
  const discount = { _id: 'OFF', valueType: '2', actual_value };
  const pricing = { ...initialPricingDetails, basePrice: 1000, appliedDiscounts: [discount], ...price };
  expect(validatePricingDetails(pricing, fields)).toBe(isValid);
});

test('until the predefined rows are loaded, neither a total nor a discount of the former sales type is stored', async () => {
  await configure({ TAX_FIELDS: true, DISCOUNT_FIELDS: true });
  const pricing = {
    ...initialPricingDetails,
    basePrice: 1000,
    lacksRows: true,
    appliedTaxes: rowsOf([master('VAT', 10)]),
    appliedDiscounts: rowsOf([master('OFF', 5)]).map(discount => ({ ...discount, isFormer: true })),
  };
  expect(generatePricingDetailsPayload(pricing, fields)).toMatchObject({
    taxes: [{ id: 'VAT' }],
    discounts: [],
    totalPrice: null,
  });
});
