import { shown } from '@/core/enquiry/overRecord';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { generatePriceRows } from '@/features/pricing/pricePayload';
import { isExtendedPercentage, type PriceParts, priceTotals } from '@/features/pricing/priceTotals';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';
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
});
