// The sample data moves with the calendar: there is always something due today.
const pad = (value: number) => String(value).padStart(2, '0');

function dayFromToday(days: number): Date {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
}

/** "YYYY-MM-DD" on this computer's calendar. */
export function day(daysFromToday = 0): string {
  const date = dayFromToday(daysFromToday);
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
}

/** A wall-clock time as it travels: "2024-05-02T10:00:00.000Z", where the end is a fixed text, no zone. */
export const moment = (daysFromToday: number, time: string) => `${day(daysFromToday)}T${time}:00.000Z`;

/** The present wall-clock time, in the same form. */
export function now(): string {
  const time = new Date();
  return `${day()}T${[time.getHours(), time.getMinutes(), time.getSeconds()].map(pad).join(':')}.000Z`;
}

/** When something has happened. What is to happen later today was at midnight: all that is entered now is newer. */
export function pastMoment(daysFromToday: number, time: string): string {
  const wanted = moment(daysFromToday, time);
  return wanted < now() ? wanted : moment(daysFromToday, '00:00');
}

/** "YYYYMM", as targets name a month. */
export function month(monthsFromNow = 0): string {
  const today = new Date();
  const date = new Date(today.getFullYear(), today.getMonth() + monthsFromNow);
  return `${date.getFullYear()}${pad(date.getMonth() + 1)}`;
}
