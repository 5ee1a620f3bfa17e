import { isUnreadable } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { type Fault } from '@/widgets/form/passes';
import { type AppliedRows, type TaxChargeDiscountRow } from './priceRows';

const isOpen = ({ actual_value, dropdown_value }: TaxChargeDiscountRow) =>
  actual_value === undefined && isUnreadable(dropdown_value?.selectedList[0]?.actual_value);

/**
 * Returns validation errors for taxes, charges and discounts without a readable value. They count as 0 in the totals,
 * so the price can't be sent until the value is typed or the row is removed.
 */
export const openRowFaults = (price: AppliedRows): Fault[] =>
  (['appliedTaxes', 'appliedCharges', 'appliedDiscounts'] as const).map(kind => {
    const row = price[kind].find(isOpen);
    return [row !== undefined, () => `${t('preBooking.pricing.errors.unreadableValue')} ${row?.value}`, kind];
  });

/**
 * Returns the validation error of a total of 0 or less. It usually comes from a typing error in a discount. An
 * incomplete price has no total and isn't checked.
 */
export const totalFault = (totalPrice: number | null | undefined, field: string): Fault => [
  typeof totalPrice === 'number' && totalPrice <= 0,
  'preBooking.pricing.errors.totalNotPositive',
  field,
];
