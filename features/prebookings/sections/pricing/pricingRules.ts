import { isPrebookingFieldEnabled, isPrebookingMandatoryFieldEnabled } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { passes } from '@/widgets/form/passes';
import { type PricingDetailsType } from './pricingState';

const isRequired = (field: 'PRICING_CURRENCY' | 'BASE_PRICE') =>
  isPrebookingFieldEnabled(field) && isPrebookingMandatoryFieldEnabled(field);

/** Whether the step may be left. */
export const validatePricingDetails = ({ currencyValue, basePrice }: PricingDetailsType): boolean =>
  passes([
    [isRequired('PRICING_CURRENCY') && !idOf(currencyValue), 'preBooking.pricing.errors.enterCurrency'],
    [isRequired('BASE_PRICE') && !basePrice, 'preBooking.pricing.errors.enterBasePrice'],
  ]);
