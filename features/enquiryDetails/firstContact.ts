import dayjs from 'dayjs';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

/** How long a customer waited for the first follow-up or call. */
export type FirstContact = {
  /** The waiting time in whole minutes */
  diff: number;
  date: string;
};

/**
 * Returns the first follow-up or call after the enquiry was assigned to its owner. If both have the same time, the
 * follow-up counts.
 */
export function calculateTimeTakenForFirstFollowup(enquiry: EnquiryRecord): FirstContact | undefined {
  const assigned = dayjs(enquiry.previous_lead_assigned_date ?? null);
  const contacts = [enquiry.first_followup_date_time, enquiry.first_call_log].flatMap(date => {
    const delay = dayjs(date ?? null).diff(assigned);
    return date && delay > 0 ? [{ date, delay }] : [];
  });
  const [first] = contacts.sort((one, other) => one.delay - other.delay);
  return first && { diff: wholeMinutes(first.delay), date: first.date };
}

/** Rounds to whole minutes, and to at least 1. Half a minute is rounded down. */
function wholeMinutes(milliseconds: number): number {
  const seconds = Math.floor(milliseconds / 1000);
  return Math.max(1, Math.floor(seconds / 60) + (seconds % 60 > 30 ? 1 : 0));
}
