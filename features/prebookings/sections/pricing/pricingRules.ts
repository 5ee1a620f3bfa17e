import { idOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { passes } from '@/widgets/form/passes';
import { type PricingDetailsType } from './pricingState';

/** Whether the step may be left. */
export const validatePricingDetails = (
  { currencyValue, basePrice }: PricingDetailsType,
  { isRequired }: FieldRules,
): boolean =>
  passes([
    [
      isRequired('PRICING_CURRENCY') && !idOf(currencyValue),
      'preBooking.pricing.errors.enterCurrency',
      'currencyValue',
    ],
    [isRequired('BASE_PRICE') && !basePrice, 'preBooking.pricing.errors.enterBasePrice', 'basePrice'],
  ]);
