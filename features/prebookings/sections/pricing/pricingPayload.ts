import { shown } from '@/core/enquiry/recordMerge';
import { isOn } from '@/core/settings/remoteSettings';
import { exactSum, priceFromText, toTwoDecimals } from '@/core/values/numbers';
import { memberOf } from '@/core/values/outsideValues';
import { idOf, textOf } from '@/core/values/selection';
import { without } from '@/core/values/without';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { restoredPrice } from '@/features/pricing/agreedRows';
import { generatePriceRows } from '@/features/pricing/pricePayload';
import { type PriceMasters } from '@/features/pricing/priceRows';
import { isExtendedPercentage, type PriceParts, priceTotals } from '@/features/pricing/priceTotals';
import { type PrebookingFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type PricingDetailsType } from './pricingState';

export const prebookingTotals = (price: PriceParts) =>
  priceTotals(price, tax => isOn('TAX_FIELDS') && isExtendedPercentage(tax));

/** The rows and totals that a pre-booking keeps. */
export const generateTaxChargeDiscountPayload = (price: PriceParts) => ({
  ...generatePriceRows(price, { isDefinerSent: false }),
  ...prebookingTotals(price),
});

/** The pricing step's part of a pre-booking. */
export const generatePricingDetailsPayload = (
  pricing: PricingDetailsType,
  { isShown }: FieldRules,
): WrittenPrebooking => ({
  base_price: String(pricing.basePrice),
  ...(isShown('PRICING_CURRENCY') &&
    shown({
      currency_id: idOf(pricing.currencyValue),
      currency_name: textOf(pricing.currencyValue),
    })),
  ...generateTaxChargeDiscountPayload(pricing),
  lacks_predefined_rows: pricing.lacksRows ? 1 : null,
});

/**
 * Another base price for a sale whose rows nobody sees: what was agreed of them stays, and only what hangs on the base price
 * is computed anew. A record without sums gets none, nor does a vehicle without a price: discounts alone would show as a tax.
 */
export function priceWithHiddenRows(
  record: PrebookingFields,
  today: PriceMasters & { basePrice: number },
): WrittenPrebooking {
  const stored = { ...record, basePrice: priceFromText(record.base_price) };
  const price = generateTaxChargeDiscountPayload(restoredPrice(stored, today));
  const withoutSums = {
    ...{ totalPrice: null, totalPriceWithoutTax: null },
    taxes: price.taxes.map(tax => ({ ...tax, taxes_value: '0' })),
  };
  return {
    ...without(
      { ...price, ...(!today.basePrice && withoutSums) },
      name => memberOf(record, name) === undefined,
    ),
    base_price: String(today.basePrice),
  };
}

/** All taxes of a price together */
export const roadTaxOf = ({ taxes }: Pick<WrittenPrebooking, 'taxes'>): string =>
  toTwoDecimals(exactSum(...(taxes ?? []).map(tax => priceFromText(tax.taxes_value))));
