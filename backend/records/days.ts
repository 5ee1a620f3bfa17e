import dayjs from 'dayjs';

// Sample data uses days relative to today, so that there are always follow-ups that are due.
const pad = (value: number) => String(value).padStart(2, '0');

function dayFromToday(days: number): Date {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
}

/** Returns a day as "YYYY-MM-DD", in the time zone of this computer. */
export function day(daysFromToday = 0): string {
  const date = dayFromToday(daysFromToday);
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
}

/**
 * Returns a local time in the format that the services use: "2024-05-02T10:00:00.000Z". Despite the "Z", it isn't in
 * UTC.
 */
export const moment = (daysFromToday: number, time: string) => `${day(daysFromToday)}T${time}:00.000Z`;

/**
 * Returns the current local time. The services write such times with their offset from UTC:
 * "2024-05-02T10:00:00.000+07:00".
 */
export const now = () => dayjs().format('YYYY-MM-DDTHH:mm:ss.SSSZ');

/**
 * Returns the current local time in the format of `moment`. The time of a contact needs this format, because the app
 * compares it with the times of calls, which it sends in this format.
 */
export const contactTime = () => dayjs().format('YYYY-MM-DDTHH:mm:ss.SSS[Z]');

/**
 * Returns the time of something that has already happened. If the given time is later than now, returns midnight
 * instead. Otherwise the record would seem newer than those that a tester enters now.
 */
export function pastMoment(daysFromToday: number, time: string): string {
  const wanted = moment(daysFromToday, time);
  return wanted < now() ? wanted : moment(daysFromToday, '00:00');
}

/** Returns a month as "YYYYMM", the format that targets use. */
export function month(monthsFromNow = 0): string {
  const today = new Date();
  const date = new Date(today.getFullYear(), today.getMonth() + monthsFromNow);
  return `${date.getFullYear()}${pad(date.getMonth() + 1)}`;
}
