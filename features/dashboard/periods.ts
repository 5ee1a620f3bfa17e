import { formatDateTimeTimezone, getStartDateOfMonth, isTodayDate } from '@/core/dates/dates';

/** Days "YYYY-MM-DD", both included. */
type Period = { fromDate?: string; toDate: string };

/** What is due on a day. Today that is everything up to now: what was left undone is still to do. */
export function periodOfDay(day: Date): Period {
  const toDate = formatDateTimeTimezone(day);
  return isTodayDate(day) ? { toDate } : { fromDate: toDate, toDate };
}

export const monthToDate = () => ({
  fromDate: getStartDateOfMonth('YYYY-MM-DD'),
  toDate: formatDateTimeTimezone(),
});
