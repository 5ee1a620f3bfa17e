import { isFeatureEnabledGrowthBook, isPrebookingFieldEnabled } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { generatePriceRows } from '@/features/pricing/pricePayload';
import { isExtendedPercentage, type PriceParts, priceTotals } from '@/features/pricing/priceTotals';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type PricingDetailsType } from './pricingState';

/** The rows and totals that a pre-booking keeps. */
export const generateTaxChargeDiscountPayload = (price: PriceParts) => ({
  ...generatePriceRows(price, { isDefinerSent: false }),
  ...priceTotals(price, tax => isFeatureEnabledGrowthBook('TAX_FIELDS') && isExtendedPercentage(tax)),
});

const PRICING_STEP = 5;

/** The pricing step's part of a pre-booking; nothing where the market has no such step. */
export function generatePricingDetailsPayload(
  pricing: PricingDetailsType,
  configuredSteps: number[],
): Partial<PrebookingFields> {
  if (!configuredSteps.includes(PRICING_STEP)) return {};
  return {
    base_price: String(pricing.basePrice),
    ...(isPrebookingFieldEnabled('PRICING_CURRENCY') && {
      currency_id: idOf(pricing.currencyValue),
      currency_name: textOf(pricing.currencyValue),
    }),
    ...generateTaxChargeDiscountPayload(pricing),
  };
}
