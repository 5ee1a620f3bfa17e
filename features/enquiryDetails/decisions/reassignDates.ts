import { addCurrentTimeToDate, dayjs, dayOf, getNextFollowupDate } from '@/core/dates/dates';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { lastSecondOf } from '@/widgets/inputs/formatters';

/** Returns the purchase day of the record, or today if that day has passed. */
export function proposedPurchaseDay({ likely_purchase_date: date }: EnquiryRecord): string | null {
  if (!date) return null;
  const day = dayOf(date);
  return day < dayOf() ? dayOf() : day;
}

/**
 * Proposes the next follow-up, at the current time of day. If the market sets the number of days, the follow-up is
 * never later than the purchase day.
 */
export function proposedNextFollowup(purchaseDay: string | null): Date {
  const days = Number(getValueFromGrowthBook('NEXT_FOLLOWUP_DATE_AUTO_PREFILL_DAYS'));
  if (!days) return getNextFollowupDate();
  const usual = dayjs().add(days, 'day');
  if (!purchaseDay || purchaseDay > dayOf(usual)) return usual.toDate();
  return addCurrentTimeToDate(dayjs(purchaseDay).toDate());
}

/**
 * Returns the next follow-up after the purchase day has changed. If it would be on the purchase day or later, it moves
 * to the last second of that day.
 */
export function followupBefore(purchaseDay: string, nextFollowup: Date | null): Date | null {
  const isBefore = dayOf(nextFollowup) < purchaseDay;
  return isBefore ? nextFollowup : lastSecondOf(dayjs(purchaseDay).toDate());
}
