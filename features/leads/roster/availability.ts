import { type DateValue, dayOf, isCurrentDateBetween } from '@/core/dates/dates';
import { generateDynamicUserId } from '@/core/people/ownerIds';
import { asDay } from '@/core/values/readers';
import { type Unavailability, type UserAvailabilityPayload } from '@/services/zep/team';

/**
 * Returns the day of a stored time. It is taken from the text, because an end at 23:59 would be the next day if it were
 * converted to the device's time zone. An unreadable day counts as today, because somebody on leave must not be shown
 * as available.
 */
const storedDay = (moment?: string) => dayOf(asDay(moment)?.slice(0, 10));

type Absence = { fromDate: string; toDate: string; isToday: boolean; record: Unavailability };

/**
 * Returns a member's absence, or undefined if there is none. If there are several records, the last one counts. A
 * record without dates means that the member is available.
 */
export function absenceOf(records: readonly Unavailability[] = [], memberId: string): Absence | undefined {
  const record = records.findLast(({ user_id }) => user_id === memberId);
  if (!record?.from_date && !record?.to_date) return undefined;
  const fromDate = storedDay(record.from_date);
  const toDate = storedDay(record.to_date);
  return { fromDate, toDate, isToday: isCurrentDateBetween(fromDate, toDate), record };
}

/** What a manager changes in a member's availability. */
export type RosterChange = {
  /** True if the member is back, false if they are away */
  availability?: boolean;
  startDate?: DateValue;
  endDate?: DateValue;
  /** Whether the manager gets the member's leads during the absence */
  assignToSMorTL?: boolean;
};

type DataChange = {
  existingData?: Unavailability | null;
  modifiedData: RosterChange & { user_id?: string };
  /**
   * Whether the manager has tapped the switch. The switch changes only today's availability, so stored dates are
   * ignored.
   */
  toggleClicked?: boolean;
  designationCode?: string;
};

/** Returns a member's complete availability after a change. */
export function generateUnAvailabilityDataChange({
  existingData,
  modifiedData: { user_id, availability = false, startDate, endDate, assignToSMorTL },
  toggleClicked = false,
  designationCode = 'SE',
}: DataChange): UserAvailabilityPayload {
  const kept = toggleClicked ? undefined : existingData;
  const hasStandIn = assignToSMorTL ?? (!availability && kept?.assignToSMorTL === true);
  const days =
    startDate && endDate
      ? { fromDate: dayOf(startDate), toDate: dayOf(endDate) }
      : { fromDate: storedDay(kept?.from_date), toDate: storedDay(kept?.to_date) };
  return {
    user_id: user_id ?? existingData?.user_id ?? '',
    designation_code: designationCode,
    assignToSMorTL: hasStandIn,
    ...(availability ? { availability: 1 } : { availability: 0, ...days }),
    ...(hasStandIn && { sm_id: assignToSMorTL ? generateDynamicUserId() : kept?.sm_id }),
  };
}
