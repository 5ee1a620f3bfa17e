import { type Fields, optionalDay } from '@/backend/http/fields';

type Days = { from: string; to: string };

/**
 * Without a first day only the last one counts: what was done on it stands beside what is still due. Without any day
 * everything counts.
 */
export function readDoneDays(body: Fields): Days {
  const to = optionalDay(body, 'toDate');
  return { from: optionalDay(body, 'fromDate') || to, to };
}

export function isDoneWithin({ from, to }: Days, { created_at }: { created_at: string }): boolean {
  const day = created_at.slice(0, 10);
  return day >= from && (!to || day <= to);
}
