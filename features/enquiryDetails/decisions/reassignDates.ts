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
 * Proposes a day for the next follow-up, at the current time of day. Some markets set the number of days until then
 * separately for the reassignment form. In these markets, the proposed day is never after the purchase.
 */
export function proposedNextFollowup(purchaseDay: string | null): Date {
  const days = Number(getValueFromGrowthBook('NEXT_FOLLOWUP_DATE_AUTO_PREFILL_DAYS'));
  if (!days) return getNextFollowupDate();
  const usual = dayjs().add(days, 'day');
  if (!purchaseDay || purchaseDay > dayOf(usual)) return usual.toDate();
  return addCurrentTimeToDate(dayjs(purchaseDay).toDate());
}

/**
 * Adjusts the next follow-up to a new purchase day. If the follow-up isn't before that day, it moves to the day's last
 * second.
 */
export function followupBefore(purchaseDay: string, nextFollowup: Date | null): Date | null {
  const isBefore = dayOf(nextFollowup) < purchaseDay;
  return isBefore ? nextFollowup : lastSecondOf(dayjs(purchaseDay).toDate());
}
