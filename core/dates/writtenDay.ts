import dayjs from 'dayjs';

// Reads dates in the formats that services send. JavaScript engines interpret most formats differently, so each date is
// first rewritten to start with the year, which all engines read alike.

const yearFirst = /^\d{4}([-/](0?[1-9]|1[0-2])|(0[1-9]|1[0-2])(\d{2})?)(?!\d)/;

const otherForms = [
  // Dates that start with the year, but whose time only browsers can read: "10:00:00 UTC", "10:00 +07", or a "Z" after
  // a date with slashes
  /^(?!\d{4}-\d\d-\d\d[ T][\d:.]+(?:Z|[+-]\d\d:?\d\d)$)(?<year>\d{4})[-/](?<month>0?[1-9]|1[0-2])[-/](?<day>0?[1-9]|[12]\d|3[01])(?=[ T][\d:.]+ ?[a-z+-])/i,
  /^(?<day>0?[1-9]|[12]\d|3[01])[-/.](?<month>0?[1-9]|1[0-2])[-/.](?<year>\d{4})(?!\d)/,
  // The month first, as in "12/24/2026". The second number must be too large for a month, because "05/06/2026" means 5
  // June.
  /^(?<month>0?[1-9]|1[0-2])\/(?<day>1[3-9]|2\d|3[01])\/(?<year>\d{4})(?!\d)/,
  // "24 Dec 2026", "Wed, 23 Dec 2026 00:00:00 GMT", "December 24, 2026"
  /^(?:[a-z]+,? )?(?<day>0?[1-9]|[12]\d|3[01])[- ](?<month>[a-z]{3})[a-z]*,?[- ](?<year>\d{4})(?!\d)/i,
  /^(?:[a-z]+,? )?(?<month>[a-z]{3})[a-z]* (?<day>0?[1-9]|[12]\d|3[01]),? (?<year>\d{4})(?!\d)/i,
];
const timeAndZone =
  /^,?[ T](?<hour>\d{1,2})(?<rest>(?::\d{2}){1,2})(?:\.\d+)?(?: ?(?<half>[AP])M)?(?: ?(?<utc>GMT|UTC|Z)?(?:(?<ahead>[+-]\d{2}):?(?<minutes>\d{2})?)?)?(?: \(.*\))?$/i;
const monthNames = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

const digits = (part: string | number = '') => String(part).padStart(2, '0');

function yearTurnedFirst(text: string): string {
  const written = otherForms.map(form => text.match(form)).find(Boolean);
  if (!written) return text;
  const { year, month = '', day } = written.groups ?? {};
  const date = `${year}-${digits(Number(month) || monthNames.indexOf(month.toLowerCase()) + 1)}-${digits(day)}`;
  const { hour, rest, half, utc, ahead, minutes } =
    text.slice(written[0].length).match(timeAndZone)?.groups ?? {};
  if (!hour) return date;
  const ofDay = half ? (Number(hour) % 12) + (half.toUpperCase() === 'P' ? 12 : 0) : hour;
  // Write UTC as ".000Z", because the services accept no other ending for it.
  const zone = ahead ? `${ahead}:${minutes ?? '00'}` : utc ? '.000Z' : '';
  return `${date}T${digits(ofDay)}${rest?.padEnd(6, ':00')}${zone}`;
}

/**
 * Converts a timestamp in milliseconds or seconds to a date text. Returns undefined for numbers below 1,000,000,000,
 * because they are probably something else, such as a year. (In seconds, that number is a moment in September 2001.)
 */
function stampedMoment(stamp: number): string | undefined {
  const moment = dayjs(stamp < 1e11 ? stamp * 1000 : stamp);
  return stamp >= 1e9 && moment.isValid() ? moment.toISOString() : undefined;
}

/**
 * Converts a date from a service to a text that starts with the year: "2026-12-24" or, if it has a time,
 * "2026-12-24T19:30:00". Returns undefined if the value isn't a date.
 */
export function writtenDay(value: unknown): string | undefined {
  if (typeof value === 'number') return stampedMoment(value);
  if (typeof value !== 'string') return undefined;
  if (/^\d{10}(\d{3})?$/.test(value)) return stampedMoment(Number(value));
  const text = yearTurnedFirst(value.trim());
  return yearFirst.test(text) && dayjs(text).isValid() ? text : undefined;
}
