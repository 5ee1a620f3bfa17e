import { type TaxChargeDiscountItem } from '@/services/masters/prices';
import { configure } from '@/services/testing/cannedAnswers';
import { openRowFaults } from './priceFaults';
import { generatePriceRows } from './pricePayload';
import { noRows, restoredRows, rowsOf } from './priceRows';

const master: TaxChargeDiscountItem = {
  _id: 'PROMO',
  value: 'Promo',
  valueType: '2',
  actual_value: { unreadable: '-' },
};
const masters = { taxList: [], chargesList: [], discountList: [master] };

const brokenFields = (price: typeof noRows) =>
  openRowFaults(price).flatMap(([isBroken, , field]) => (isBroken ? field : []));

test('a price can’t be sent while the amount of a discount isn’t a number', async () => {
  await configure({ DISCOUNT_FIELDS: true });
  const appliedDiscounts = rowsOf([master]);
  const draft = generatePriceRows({ ...noRows, appliedDiscounts, basePrice: 1000 }, { isDefinerSent: true });
  expect(brokenFields({ ...noRows, appliedDiscounts })).toEqual(['appliedDiscounts']);
  expect(brokenFields(restoredRows(draft, masters))).toEqual(['appliedDiscounts']);

  const typed = appliedDiscounts.map(row => ({ ...row, actual_value: '500' }));
  const saved = generatePriceRows(
    { ...noRows, appliedDiscounts: typed, basePrice: 1000 },
    { isDefinerSent: true },
  );
  expect(brokenFields(restoredRows(saved, masters))).toEqual([]);
  expect(restoredRows(saved, masters).appliedDiscounts).toMatchObject([{ actual_value: 500 }]);
});
