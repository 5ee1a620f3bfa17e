import { idOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { openRowFaults } from '@/features/pricing/priceRows';
import { passes } from '@/widgets/form/passes';
import { type PricingDetailsType } from './pricingState';

/** Tells whether the pricing step is complete, and shows what is missing. */
export const validatePricingDetails = (pricing: PricingDetailsType, { isRequired }: FieldRules): boolean =>
  passes([
    [
      isRequired('PRICING_CURRENCY') && !idOf(pricing.currencyValue),
      'preBooking.pricing.errors.enterCurrency',
      'currencyValue',
    ],
    [isRequired('BASE_PRICE') && !pricing.basePrice, 'preBooking.pricing.errors.enterBasePrice', 'basePrice'],
    ...openRowFaults(pricing),
  ]);
