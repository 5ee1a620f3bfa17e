import { idOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { openRowFaults, totalFault } from '@/features/pricing/priceFaults';
import { passes } from '@/widgets/form/passes';
import { generateTaxChargeDiscountPayload } from './pricingPayload';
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
    totalFault(generateTaxChargeDiscountPayload(pricing).totalPrice, 'appliedDiscounts'),
  ]);
