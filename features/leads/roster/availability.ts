import { isCurrentDateBetween, dayOf } from '@/core/dates/dates';
import { generateDynamicUserId } from '@/core/people/ownerIds';
import { type Unavailability, type UserAvailabilityPayload } from '@/services/zep/team';

/**
 * A stored day is the text before its time: converted to the device's zone, an end at 23:59 would be the next day. One that
 * nobody can read may be today: somebody on leave mustn't pass for available.
 */
const storedDay = (moment?: string) => dayOf(moment?.slice(0, 10));

type Absence = { fromDate: string; toDate: string; isToday: boolean; record: Unavailability };

/** Of several absences of a member the last one counts. */
export function absenceOf(records: readonly Unavailability[] = [], memberId: string): Absence | undefined {
  const record = records.findLast(({ user_id }) => user_id === memberId);
  if (!record) return undefined;
  const fromDate = storedDay(record.from_date);
  const toDate = storedDay(record.to_date);
  return { fromDate, toDate, isToday: isCurrentDateBetween(fromDate, toDate), record };
}

/** What a manager can change about a member. */
export type RosterChange =
  | { type: 'AVAILABLE' }
  | { type: 'AWAY_TODAY' }
  | { type: 'DATES'; fromDate: string; toDate: string }
  | { type: 'MANAGER_STANDS_IN'; isWanted: boolean };

/** The whole of a member's availability as it is to be from now on. */
export function generateUnAvailabilityDataChange(
  memberId: string,
  change: RosterChange,
  absence: Absence | undefined,
): UserAvailabilityPayload {
  const member = { user_id: memberId, designation_code: 'SE' };
  const today = { fromDate: dayOf(), toDate: dayOf() };
  const { fromDate, toDate } = absence ?? today;
  switch (change.type) {
    case 'AVAILABLE':
      return { ...member, assignToSMorTL: false, availability: 1 };
    case 'AWAY_TODAY':
      return { ...member, assignToSMorTL: false, availability: 0, ...today };
    case 'DATES':
      return {
        ...member,
        ...standIn(absence?.record.assignToSMorTL ? absence.record.sm_id : undefined),
        availability: 0,
        fromDate: change.fromDate,
        toDate: change.toDate,
      };
    case 'MANAGER_STANDS_IN':
      return {
        ...member,
        ...standIn(change.isWanted ? generateDynamicUserId() : undefined),
        availability: 0,
        fromDate,
        toDate,
      };
  }
}

const standIn = (managerId: string | undefined) =>
  managerId === undefined ? { assignToSMorTL: false } : { assignToSMorTL: true, sm_id: managerId };
