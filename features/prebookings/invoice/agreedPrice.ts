import { type ChargeRow, type DiscountRow, type TaxRow } from '@/core/enquiry/quotationPayload';
import { exactSum, priceFromText, toTwoDecimals } from '@/core/values/numbers';
import { prebookingTotals } from '@/features/prebookings/sections/pricing/pricingPayload';
import { type PriceMasters, restoredRow, type TaxChargeDiscountRow } from '@/features/pricing/priceRows';
import { isPercentage, sentRowValue, sentTaxValue } from '@/features/pricing/priceTotals';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

export type AgreedPrice = Pick<
  PrebookingFields,
  'taxes' | 'charges' | 'discounts' | 'totalPrice' | 'totalPriceWithoutTax'
>;

/** Nobody knows any more whether it was a share of the price: its amount stays. */
const withoutMaster = (id: string, amount: string | number): TaxChargeDiscountRow => ({
  _id: id,
  actual_value: priceFromText(amount),
});

/**
 * What was agreed for a booking, with another base price. Its rows, their rates and amounts stay; only what hangs on the
 * base price is computed anew. A record without sums gets none.
 */
export function agreedPrice(record: PrebookingFields, basePrice: number, masters: PriceMasters): AgreedPrice {
  const { taxes, charges, discounts, totalPrice, totalPriceWithoutTax } = record;
  const taxOf = (row: TaxRow) => restoredRow(row, masters.taxList) ?? withoutMaster(row.id, row.taxes_value);
  const chargeOf = (row: ChargeRow) =>
    restoredRow(row, masters.chargesList) ?? withoutMaster(row.id, row.charges_value);
  const discountOf = (row: DiscountRow) =>
    restoredRow(row, masters.discountList) ?? withoutMaster(row.id, row.discount_value);
  const price = {
    basePrice,
    appliedTaxes: taxes?.map(taxOf) ?? [],
    appliedCharges: charges?.map(chargeOf) ?? [],
    appliedDiscounts: discounts?.map(discountOf) ?? [],
  };
  const totals = prebookingTotals(price);
  const shareOr = <Amount>(amount: Amount, row: TaxChargeDiscountRow) =>
    isPercentage(row) ? sentRowValue(row, basePrice) : amount;
  return {
    taxes: taxes?.map(row => {
      const tax = taxOf(row);
      return { ...row, taxes_value: isPercentage(tax) ? sentTaxValue(tax, price) : row.taxes_value };
    }),
    charges: charges?.map(row => ({ ...row, charges_value: shareOr(row.charges_value, chargeOf(row)) })),
    discounts: discounts?.map(row => ({
      ...row,
      discount_value: shareOr(row.discount_value, discountOf(row)),
    })),
    ...(totalPrice !== undefined && { totalPrice: totals.totalPrice }),
    ...(totalPriceWithoutTax !== undefined && { totalPriceWithoutTax: totals.totalPriceWithoutTax }),
  };
}

/** All taxes of a price together */
export const roadTaxOf = ({ taxes = [] }: AgreedPrice): string =>
  toTwoDecimals(exactSum(...taxes.map(tax => priceFromText(tax.taxes_value))));
