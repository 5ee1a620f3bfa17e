import {
  countryPriceFormatter,
  exactProduct,
  exactSum,
  priceFromText,
  toTwoDecimals,
} from '@/core/values/numbers';
import { asNumber } from '@/core/values/readers';
import { generateTaxChargeDiscountPayload } from '@/features/prebookings/sections/pricing/pricingPayload';
import { agreedRows } from '@/features/pricing/agreedRows';
import { type PriceMasters } from '@/features/pricing/priceRows';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

export type AgreedPrice = Pick<
  PrebookingFields,
  'taxes' | 'charges' | 'discounts' | 'totalPrice' | 'totalPriceWithoutTax'
>;

/** A tax whose master is gone has a rate all the same, by which it grows with the base price. */
const grownTaxes = ({ taxes }: PrebookingFields, growth: number, { taxList }: PriceMasters) =>
  taxes?.map(tax => {
    const { id, taxes_value, taxes_percentage } = tax;
    const rate = asNumber(taxes_percentage);
    if (!growth || !rate || taxList.some(({ _id }) => _id === id)) return tax;
    const amount = exactSum(priceFromText(taxes_value), exactProduct(growth, rate, 0.01));
    return { ...tax, taxes_value: countryPriceFormatter(amount) };
  });

/**
 * What was agreed for a booking, with another base price. Its rows, their rates and amounts stay; only what hangs on the
 * base price is computed anew. A record without sums gets none.
 */
export function agreedPrice(record: PrebookingFields, basePrice: number, masters: PriceMasters): AgreedPrice {
  const agreed = priceFromText(record.base_price);
  const taxes = grownTaxes(record, agreed && basePrice - agreed, masters);
  const rows = agreedRows({ ...record, taxes }, agreed, masters);
  const price = generateTaxChargeDiscountPayload({ basePrice, ...rows });
  return {
    taxes: record.taxes && price.taxes,
    charges: record.charges && price.charges,
    discounts: record.discounts && price.discounts,
    ...(record.totalPrice !== undefined && { totalPrice: price.totalPrice }),
    ...(record.totalPriceWithoutTax !== undefined && { totalPriceWithoutTax: price.totalPriceWithoutTax }),
  };
}

/** All taxes of a price together */
export const roadTaxOf = ({ taxes = [] }: AgreedPrice): string =>
  toTwoDecimals(exactSum(...taxes.map(tax => priceFromText(tax.taxes_value))));
