import { dayjs } from '@/core/dates/dates';
import { type TextKey } from '@/i18n/i18n';
import { parseExactly } from './typedEntry';

export type DateSelection = { fromDate?: Date; toDate?: Date };
export type DateMode = 'single' | 'range';
export type DateBox = 'FROM' | 'TO';

/** Number of characters of a date that is typed with hyphens. The date dialog accepts no longer text. */
export const TYPED_DATE_LENGTH = 10;

/** Tells whether a date is typed without hyphens, which numeric keyboards may lack. */
const isBareDate = (text: string) => /^\d{8}$/.test(text);

/**
 * Reads a date that is typed in the date dialog. Returns the new selection, or the reason why the selection stays
 * unchanged.
 */
export function typeDate(
  text: string,
  format: string,
  box: DateBox,
  mode: DateMode,
  selection: DateSelection,
): { selection?: DateSelection; error?: TextKey } {
  const isBare = isBareDate(text);
  const date = parseExactly(text, isBare ? format.replaceAll('-', '') : format)?.toDate();
  if (!date) {
    const isFinished = isBare || text.length === TYPED_DATE_LENGTH;
    return isFinished ? { error: 'common.datepicker.invalidDate' } : {};
  }

  const { fromDate, toDate } = selection;
  if (mode === 'range' && fromDate && toDate) {
    if (box === 'FROM' && isDayBefore(toDate, date)) {
      return { error: 'common.datepicker.startDateShoulbeLessThanEndDate' };
    }
    if (box === 'TO' && isDayBefore(date, fromDate)) {
      return { error: 'common.datepicker.endDateShuoldbeGreaterThanStartDate' };
    }
  }
  return { selection: box === 'FROM' ? { ...selection, fromDate: date } : { ...selection, toDate: date } };
}

/** Returns the dates that "Apply" confirms, or undefined for a range that ends before it starts. */
export function appliedDates(
  { fromDate, toDate }: DateSelection,
  mode: DateMode,
  now: Date,
): { startDate: Date; endDate?: Date } | undefined {
  if (!fromDate) return { startDate: now, endDate: now };
  if (mode === 'single') return { startDate: fromDate, endDate: toDate };
  if (toDate && isDayBefore(toDate, fromDate)) return undefined;
  return { startDate: fromDate, endDate: toDate ?? fromDate };
}

/**
 * Tells whether a day comes before another. Ignores the time, because a start with the current time would be later than
 * a typed end on the same day.
 */
function isDayBefore(one: Date, other: Date): boolean {
  return dayjs(one).isBefore(other, 'day');
}
