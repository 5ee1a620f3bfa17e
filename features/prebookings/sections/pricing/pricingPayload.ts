import { withNulls } from '@/core/enquiry/recordMerge';
import { isOn } from '@/core/settings/remoteSettings';
import { exactSum, priceFromText, toTwoDecimals } from '@/core/values/numbers';
import { idOf, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { restoredPrice } from '@/features/pricing/agreedRows';
import { generatePriceRows } from '@/features/pricing/pricePayload';
import { type PriceMasters, withoutFormerRows } from '@/features/pricing/priceRows';
import { isExtendedPercentage, type OpenPrice, storedTotals } from '@/features/pricing/priceTotals';
import { type VehiclePriceFields } from '@/features/pricing/vehiclePrice';
import { type PrebookingFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type PricingDetailsType } from './pricingState';

/** Returns the taxes, charges, discounts and totals that a pre-booking stores. */
export function generateTaxChargeDiscountPayload(present: OpenPrice) {
  const price = withoutFormerRows(present);
  return {
    ...generatePriceRows(price, { isDefinerSent: false }),
    ...storedTotals(price, tax => isOn('TAX_FIELDS') && isExtendedPercentage(tax)),
  };
}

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
});

type CurrentPrice = PriceMasters & Pick<VehiclePriceFields, 'basePrice' | 'lacksRows'>;

/**
 * Returns the price with the stored taxes, charges and discounts. Only amounts that depend on the base price are
 * recalculated. Nothing predefined is added, so a price with a tax is complete.
 */
export function withStoredRows(record: PrebookingFields, current: CurrentPrice) {
  const restored = restoredPrice(storedPrice(record), current);
  return { ...restored, lacksRows: current.lacksRows && restored.appliedTaxes.length === 0 };
}

/**
 * Returns the price fields for a new base price if the form hides taxes, charges and discounts. The agreed ones stay.
 * If the vehicle has no price, the taxes are set to 0. Otherwise, they would be calculated from the charges and
 * discounts alone.
 */
export function priceWithHiddenRows(record: PrebookingFields, current: CurrentPrice): WrittenPrebooking {
  const price = generateTaxChargeDiscountPayload(withStoredRows(record, current));
  return {
    base_price: String(current.basePrice),
    ...price,
    ...(!current.basePrice && { taxes: price.taxes.map(tax => ({ ...tax, taxes_value: '0' })) }),
  };
}

/**
 * Returns the price that is stored in a sale. It is complete if it has a base price, and a total or a tax. Otherwise,
 * the vehicle's predefined taxes, charges and discounts are still to come. A price that has none of them but a total is
 * complete, because the user may have removed all of them.
 */
export function storedPrice({ taxes, charges, discounts, base_price, totalPrice }: PrebookingFields) {
  const basePrice = priceFromText(base_price);
  const lacksRows = !basePrice || !(totalPrice || taxes?.length);
  return { taxes, charges, discounts, basePrice, lacksRows };
}

/** Returns the sum of all taxes of a price. */
export const roadTaxOf = ({ taxes }: Pick<WrittenPrebooking, 'taxes'>): string =>
  toTwoDecimals(exactSum(...(taxes ?? []).map(tax => priceFromText(tax.taxes_value))));
