import { formatDateTimeTimezone, getStartDateOfMonth, isTodayDate } from '@/core/dates/dates';

/** Days "YYYY-MM-DD", both included. */
type Period = { fromDate?: string; toDate: string };

/**
 * Returns the period whose follow-ups are due on a day. Today's period has no start, because overdue follow-ups still
 * have to be done.
 */
export function periodOfDay(day: Date): Period {
  const toDate = formatDateTimeTimezone(day);
  return isTodayDate(day) ? { toDate } : { fromDate: toDate, toDate };
}

export const monthToDate = () => ({
  fromDate: getStartDateOfMonth('YYYY-MM-DD'),
  toDate: formatDateTimeTimezone(),
});
