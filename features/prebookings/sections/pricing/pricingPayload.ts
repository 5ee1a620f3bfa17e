import { withNulls } from '@/core/enquiry/recordMerge';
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

/** Returns the taxes, charges, discounts and totals that a pre-booking stores. */
export const generateTaxChargeDiscountPayload = (price: PriceParts) => ({
  ...generatePriceRows(price, { isDefinerSent: false }),
  ...prebookingTotals(price),
});

/** Returns the pricing step's fields for the request. */
export const generatePricingDetailsPayload = (
  pricing: PricingDetailsType,
  { isShown }: FieldRules,
): WrittenPrebooking => ({
  base_price: String(pricing.basePrice),
  ...(isShown('PRICING_CURRENCY') &&
    withNulls({
      currency_id: idOf(pricing.currencyValue),
      currency_name: textOf(pricing.currencyValue),
    })),
  ...generateTaxChargeDiscountPayload(pricing),
  lacks_predefined_rows: pricing.lacksRows ? 1 : null,
});

/**
 * Returns the price fields for a new base price if the form hides taxes, charges and discounts. The agreed taxes,
 * charges and discounts stay, and only amounts that depend on the base price are recalculated.
 *
 * Totals are sent only if the record already has some. If the vehicle has no price, the totals are cleared and the
 * taxes are set to 0. Otherwise, both would be calculated from the charges and discounts alone.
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

/** Returns the sum of all taxes of a price. */
export const roadTaxOf = ({ taxes }: Pick<WrittenPrebooking, 'taxes'>): string =>
  toTwoDecimals(exactSum(...(taxes ?? []).map(tax => priceFromText(tax.taxes_value))));
