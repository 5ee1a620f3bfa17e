import { configure } from '@/services/testing/cannedAnswers';
import { generatePriceRows } from './pricePayload';
import { noRows, type TaxChargeDiscountRow } from './priceRows';
import {
  convertValueBasedOnCurrency,
  type CustomItem,
  isExtendedPercentage,
  isTaxMarked,
  type PriceParts,
  priceTotals,
  shownTaxValue,
} from './priceTotals';

const row = (valueType: '1' | '2', actual_value: string | number, isMarkedRow = false) =>
  ({
    _id: 'row',
    valueType,
    actual_value,
    isTaxCalculationOnCharge: isMarkedRow,
    definedBy: 'TVQ',
    dropdown_value: { selectedList: [], text: 'Row' },
  }) satisfies TaxChargeDiscountRow;
const percent = (rate: string | number, isMarkedRow?: boolean) => row('1', rate, isMarkedRow);
const fixed = (amount: string | number, isMarkedRow?: boolean) => row('2', amount, isMarkedRow);
const custom = (type: CustomItem['type'], amount: string, isTaxIncluded = false): CustomItem => ({
  id: amount,
  name: 'Item',
  amount,
  type,
  isTaxIncluded,
});

/** A common price. It also contains a rate that is only a decimal point, and a tax that isn't chosen yet. */
const everyday: PriceParts = {
  basePrice: 189_900_000,
  appliedTaxes: [percent(11, true), percent('.'), { _id: 'TAX-1' }],
  appliedCharges: [fixed(18_500_000), fixed('12345', true)],
  appliedDiscounts: [fixed(5_000_000, true), percent('1.15')],
  customItems: [custom('ADD', '33333')],
};

test('price totals are exact to the last digit in every currency', () => {
  const { totalPrice, totalPriceWithoutTax } = priceTotals(everyday, isTaxMarked);
  expect([totalPrice, totalPriceWithoutTax]).toEqual([221_605_852.58, 201_261_828]);
  const dollar = { selectedList: [{ _id: 'USD', value: 'US Dollar', exchangeRate: 0.0000625 }] };
  const converted = [everyday.basePrice, totalPrice, totalPriceWithoutTax].map(value =>
    convertValueBasedOnCurrency(value, dollar),
  );
  expect(converted).toEqual([11_868.75, 13_850.37, 12_578.86]);
});

const price = (parts: Partial<PriceParts>): PriceParts => ({ basePrice: 1000, ...noRows, ...parts });

test.each<[string, PriceParts, number, string | number, string]>([
  [
    'a taxed discount reduces the tax',
    price({ appliedTaxes: [percent(11, true)], appliedDiscounts: [percent(10, true)] }),
    999,
    '99',
    '99,00',
  ],
  [
    'an untaxed discount doesn’t change the tax',
    price({ appliedTaxes: [percent(11, true)], appliedDiscounts: [percent(10)] }),
    1010,
    '110',
    '110,00',
  ],
  [
    'without a base price, the total contains only fixed amounts',
    price({ basePrice: 0, appliedTaxes: [percent(10, true)], appliedDiscounts: [fixed(100, true)] }),
    -110,
    '-10',
    '-10,00',
  ],
  [
    'a fixed tax is added only once even if a charge is taxed',
    price({ appliedTaxes: [fixed(50, true)], appliedCharges: [fixed(100, true)] }),
    1150,
    '50',
    '50,00',
  ],
  [
    'a cleared amount counts as 0',
    price({ appliedTaxes: [fixed('', true)], appliedCharges: [fixed('', true)] }),
    1000,
    0,
    '0,00',
  ],
  [
    'each part of a tax is rounded before it is added to the total',
    price({
      basePrice: 0,
      appliedTaxes: [percent(1.2, true)],
      appliedCharges: [fixed(3, true), fixed(3, true)],
    }),
    6.08,
    '0,08',
    '0,07',
  ],
])('%s', async (_case, parts, total, sent, shown) => {
  await configure({ TAX_FIELDS: true });
  expect(priceTotals(parts, isExtendedPercentage).totalPrice).toBe(total);
  expect(generatePriceRows(parts, { isDefinerSent: false }).taxes[0]?.taxes_value).toBe(sent);
  expect(parts.appliedTaxes.map(tax => shownTaxValue(tax, parts))).toEqual([shown]);
});

test('a quotation applies a fixed tax separately to each taxed charge, discount and custom item', () => {
  const parts = price({
    appliedTaxes: [fixed(50, true)],
    appliedCharges: [fixed(100, true), fixed(100)],
    appliedDiscounts: [fixed(10, true)],
    customItems: [custom('ADD', '5'), custom('SUBTRACT', '1'), custom('SUBTRACT', '1')],
  });
  // 1000 + 200 - 10 + 5 - 2 = 1193. The fixed tax of 50 cancels itself out: it is added for the base price, the taxed
  // charge and the added custom item, and subtracted for the discount and the two subtracted custom items.
  expect(priceTotals(parts, isTaxMarked).totalPrice).toBe(1193);
});

test('the tax amount in a request leaves out custom items, unlike the amount on the screen', async () => {
  await configure({ TAX_FIELDS: true });
  const parts = price({
    appliedTaxes: [percent(10, true)],
    customItems: [custom('SUBTRACT', '1000', true), custom('ADD', '500')],
  });
  expect(parts.appliedTaxes.map(tax => shownTaxValue(tax, parts))).toEqual(['0,00']);
  expect(generatePriceRows(parts, { isDefinerSent: true }).taxes[0]?.taxes_value).toBe('100');
});
