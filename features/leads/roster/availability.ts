import { type DateValue, dayOf, isCurrentDateBetween } from '@/core/dates/dates';
import { generateDynamicUserId } from '@/core/people/ownerIds';
import { asDay } from '@/core/values/readers';
import { type Unavailability, type UserAvailabilityPayload } from '@/services/zep/team';

/**
 * A stored day is the text before its time: converted to the device's zone, an end at 23:59 would be the next day. One that
 * nobody can read may be today: somebody on leave mustn't pass for available.
 */
const storedDay = (moment?: string) => dayOf(asDay(moment)?.slice(0, 10));

type Absence = { fromDate: string; toDate: string; isToday: boolean; record: Unavailability };

/** Of several absences of a member the last one counts. Without any date the member is available. */
export function absenceOf(records: readonly Unavailability[] = [], memberId: string): Absence | undefined {
  const record = records.findLast(({ user_id }) => user_id === memberId);
  if (!record?.from_date && !record?.to_date) return undefined;
  const fromDate = storedDay(record.from_date);
  const toDate = storedDay(record.to_date);
  return { fromDate, toDate, isToday: isCurrentDateBetween(fromDate, toDate), record };
}

/** What a manager changes about a member. */
export type RosterChange = {
  /** Back again, or away */
  availability?: boolean;
  startDate?: DateValue;
  endDate?: DateValue;
  /** The manager gets the member's leads. */
  assignToSMorTL?: boolean;
};

type DataChange = {
  existingData?: Unavailability | null;
  modifiedData: RosterChange & { user_id?: string };
  /** The switch is about today alone, whatever is stored. */
  toggleClicked?: boolean;
  designationCode?: string;
};

/** The whole of a member's availability as it is to be from now on. */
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
