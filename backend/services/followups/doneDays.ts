import { type Fields, optionalDay } from '@/backend/http/fields';

type Days = { from: string; to: string };

/**
 * Reads the days for which follow-ups count as done. With only a last day, that single day counts, because the app
 * shows the number beside the follow-ups still due. Without any day, all follow-ups count.
 */
export function readDoneDays(body: Fields): Days {
  const to = optionalDay(body, 'toDate');
  return { from: optionalDay(body, 'fromDate') || to, to };
}

export function isDoneWithin({ from, to }: Days, { created_at }: { created_at: string }): boolean {
  const day = created_at.slice(0, 10);
  return day >= from && (!to || day <= to);
}
