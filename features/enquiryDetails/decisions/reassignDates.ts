import { addCurrentTimeToDate, dayjs, dayOf, getNextFollowupDate } from '@/core/dates/dates';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { lastSecondOf } from '@/widgets/inputs/formatters';

/** The day in the record, or today when that has passed. */
export function proposedPurchaseDay({ likely_purchase_date: date }: EnquiryRecord): string | null {
  if (!date) return null;
  const day = dayOf(date);
  return day < dayOf() ? dayOf() : day;
}

/** At the present time of day. Where the market sets the days itself, never on a day after the purchase. */
export function proposedNextFollowup(purchaseDay: string | null): Date {
  const days = Number(getValueFromGrowthBook('NEXT_FOLLOWUP_DATE_AUTO_PREFILL_DAYS'));
  if (!days) return getNextFollowupDate();
  const usual = dayjs().add(days, 'day');
  if (!purchaseDay || purchaseDay > dayOf(usual)) return usual.toDate();
  return addCurrentTimeToDate(dayjs(purchaseDay).toDate());
}

/** Another purchase day brings the next follow-up forward when that would come on the same day or later. */
export function followupBefore(purchaseDay: string, nextFollowup: Date | null): Date | null {
  const isBefore = dayOf(nextFollowup) < purchaseDay;
  return isBefore ? nextFollowup : lastSecondOf(dayjs(purchaseDay).toDate());
}
