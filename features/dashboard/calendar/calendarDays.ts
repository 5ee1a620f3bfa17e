import { dayjs, dayOf } from '@/core/dates/dates';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type DateFormats } from '@/core/settings/settingTypes';

// All days in this file are "YYYY-MM-DD", in the device's time zone.

export const calendarModes = ['day', 'week', 'month'] as const;
export type CalendarMode = (typeof calendarModes)[number];

/** Returns the view that the calendar opens with in this market. */
export const firstMode = (): CalendarMode =>
  calendarModes.find(mode => mode === getValueFromGrowthBook('DEFAULT_CALENDAR_WEB_VIEW')) ?? 'month';

/** Returns the Monday of the date's week. */
const startOfWeek = (date: dayjs.Dayjs) => date.subtract((date.day() + 6) % 7, 'day');

const daysFrom = (start: dayjs.Dayjs, count: number) =>
  Array.from({ length: count }, (_, at) => dayOf(start.add(at, 'day')));

export const weekOf = (day: string) => daysFrom(startOfWeek(dayjs(day)), 7);

/** Returns the weeks of a month. The first and the last may include days of the neighbouring months. */
export function weeksOfMonth(day: string): string[][] {
  const first = startOfWeek(dayjs(day).startOf('month'));
  const count = Math.ceil((dayjs(day).endOf('month').diff(first, 'day') + 1) / 7);
  return Array.from({ length: count }, (_, at) => daysFrom(first.add(at, 'week'), 7));
}

export function rangeOf(mode: CalendarMode, day: string): { fromDate: string; toDate: string } {
  if (mode === 'day') return { fromDate: day, toDate: day };
  if (mode === 'month') {
    return { fromDate: dayOf(dayjs(day).startOf('month')), toDate: dayOf(dayjs(day).endOf('month')) };
  }
  const monday = startOfWeek(dayjs(day));
  return { fromDate: dayOf(monday), toDate: dayOf(monday.add(6, 'day')) };
}

export const dayAfterStep = (mode: CalendarMode, day: string, step: 1 | -1) =>
  dayOf(dayjs(day).add(step, mode));

export function titleOf(mode: CalendarMode, day: string): string {
  const formats: Partial<DateFormats> = getValueFromGrowthBook('DATE_FORMAT');
  if (mode === 'month') return dayjs(day).format(formats.MONTH_SELECTION || 'MMMM YYYY');
  if (mode === 'day') return dayjs(day).format(formats.DATE || 'dddd, DD MMMM YYYY');
  const { fromDate, toDate } = rangeOf(mode, day);
  return [fromDate, toDate].map(end => dayjs(end).format(formats.DATE_RANGE || 'DD/MM/YYYY')).join(' – ');
}
