import { type DashboardData, type TargetConversionData } from '@/core/store/dashboardScreen';

/** The field of `DashboardData` for each count */
export const countMembers = {
  REQUEST_TO_LOST: 'requestToLost',
  OPEN_ENQUIRY: 'openEnquiries',
  PENDING_PREBOOKING: 'pendingPrebooking',
  PREBOOKING: 'prebooking',
  REQUEST_TO_REOPEN: 'requestToReopen',
  UNPROCESSED_LEADS: 'unProcessedLeads',
  FOLLOWUP_DUE: 'enquiryFollowupDue',
  FOLLOWUP_DONE: 'enquiryFollowupDone',
  PREBOOKING_FOLLOWUP_DUE: 'prebookingFollowupDue',
  PREBOOKING_FOLLOWUP_DONE: 'prebookingFollowupDone',
  BOOKED: 'booked',
  HOT: 'hot',
  COLD: 'cold',
  WARM: 'warm',
  NOT_YET_DECIDED: 'notYetDecided',
  PENDING_BOOKING: 'pendingBooking',
  INVOICED: 'invoiced',
  DELIVERED: 'delivered',
} as const satisfies Record<string, keyof DashboardData>;

export type CountAction = { type: keyof typeof countMembers; value: number };

/**
 * Returns a copy of the record with one changed number. If nothing changes or the name is unknown, returns the record
 * itself, so that nothing re-renders.
 */
const withFigure = <Figures extends object>(
  figures: Figures,
  name: keyof Figures | undefined,
  value: number,
): Figures => (!name || figures[name] === value ? figures : { ...figures, [name]: value });

export function dashboardDataReducer(
  data: DashboardData,
  action: CountAction | { type: 'PREDEFINE_DATA'; value: Partial<DashboardData> },
): DashboardData {
  if (action.type === 'PREDEFINE_DATA') return { ...data, ...action.value };
  return withFigure(data, countMembers[action.type], action.value);
}

const monthFigures = {
  ENQUIRY: 'enquiry',
  GROSS_BOOKING: 'grossBooking',
  NET_RETAIL: 'netRetail',
  ACCESSORIES: 'accessories',
  PRE_BOOKING: 'prebooking',
} as const satisfies Record<string, keyof TargetConversionData>;

export type MonthFigureAction =
  | { type: keyof typeof monthFigures; value: number }
  | { type: 'TARGET'; value: TargetConversionData['target'] };

export function targetConversionDataReducer(
  data: TargetConversionData,
  action: MonthFigureAction,
): TargetConversionData {
  if (action.type === 'TARGET') {
    const isSame = JSON.stringify(data.target) === JSON.stringify(action.value);
    return isSame ? data : { ...data, target: action.value };
  }
  return withFigure(data, monthFigures[action.type], action.value);
}
