import { type TargetConversionData } from '@/core/store/dashboardScreen';
import { percentageOf } from '@/core/values/numbers';
import { type TextKey } from '@/i18n/i18n';

export type Ring = { testID: string; label: TextKey; percentage: number };

/** A ring can't be more than full. */
export const cappedPercentage = (part: number, whole: number) => Math.min(percentageOf(part, whole), 100);

/** How far the month's targets are reached. Most are known from the dealer management system alone. */
export function targetRings({ target, ...month }: TargetConversionData, hasDms: boolean): Ring[] {
  const enquiries: Ring = {
    testID: 'dashboard-enquiry-target',
    label: 'dashboard.headings.enquiries',
    percentage: cappedPercentage(month.enquiry, target.enquiry),
  };
  if (!hasDms) return [enquiries];
  return [
    enquiries,
    {
      testID: 'dashboard-gross-booking-target',
      label: 'dashboard.headings.grossbooking',
      percentage: cappedPercentage(month.grossBooking, target.grossBooking),
    },
    {
      testID: 'dashboard-net-retail-target',
      label: 'dashboard.headings.netretail',
      percentage: cappedPercentage(month.netRetail, target.netRetail),
    },
    {
      testID: 'dashboard-accessories-target',
      label: 'dashboard.headings.accessories',
      percentage: cappedPercentage(month.accessories, target.accesories),
    },
  ];
}

/** How many go on from one stage of a sale to the next. */
export function conversionRings(month: TargetConversionData, hasDms: boolean): Ring[] {
  const booked: Ring = {
    testID: 'dashboard-enquiry-to-booking-conversion',
    label: 'dashboard.headings.enquirybooking',
    percentage: cappedPercentage(hasDms ? month.grossBooking : month.prebooking, month.enquiry),
  };
  if (!hasDms) return [booked];
  return [
    booked,
    {
      testID: 'dashboard-booking-to-retail-conversion',
      label: 'dashboard.headings.bookingretail',
      percentage: cappedPercentage(month.netRetail, month.grossBooking),
    },
  ];
}
