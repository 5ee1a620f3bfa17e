import { type Fields, optionalDay } from '@/backend/http/fields';

type Days = { from: string; to: string };

/**
 * Reads the range of days for which completed follow-ups are counted. If the request contains only a last day, only
 * this day is counted: the app shows how many follow-ups were completed on it, beside the number of those that are
 * still due. Without any day, all follow-ups are counted.
 */
export function readDoneDays(body: Fields): Days {
  const to = optionalDay(body, 'toDate');
  return { from: optionalDay(body, 'fromDate') || to, to };
}

export function isDoneWithin({ from, to }: Days, { created_at }: { created_at: string }): boolean {
  const day = created_at.slice(0, 10);
  return day >= from && (!to || day <= to);
}
