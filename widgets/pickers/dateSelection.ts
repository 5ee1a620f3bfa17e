import { dayjs } from '@/core/dates/dates';
import { type TextKey } from '@/i18n/i18n';
import { parseExactly } from './typedEntry';

export type DateSelection = { fromDate?: Date; toDate?: Date };
export type DateMode = 'single' | 'range';
export type DateBox = 'FROM' | 'TO';

/** Every date that the dialog's boxes take is this long. */
export const TYPED_DATE_LENGTH = 10;

/** The numeric keyboard may have no hyphen. */
const isBareDate = (text: string) => /^\d{8}$/.test(text);

/** The selection after typing into a box, or why it stays as it was. */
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

/** What Apply answers; nothing for a range that ends before it starts. */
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

/** Only days count: a start taken from the clock lies after the same day's typed end. */
function isDayBefore(one: Date, other: Date): boolean {
  return dayjs(one).isBefore(other, 'day');
}
