import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { type ListFilter } from '@/core/store/app';
import { countLeads, countPrebookings } from '@/features/leads/listCounts';
import { enabledMeasures, type Measure } from '@/features/targets/measures';
import { type DmsKpiTotals } from '@/services/dealerManagement';
import { readableValue, type ServiceResult } from '@/services/serviceResult';
import { type LeadListPayload } from '@/services/zep/leadRecords';

type Key = Measure['key'];

/**
 * The numbers that are counted from leads. `counted` is the filter for the count. `listed` is the filter for the list
 * of leads that opens with a tap on the number.
 */
const leadCounts: Partial<Record<Key, { counted: LeadListPayload; listed?: ListFilter }>> = {
  enquiries: { counted: {}, listed: {} },
  quotation: { counted: { is_quotation_done: 1 }, listed: { is_quotation_done: ['1'] } },
  homeVisit: { counted: { is_home_visit_done: 1 }, listed: { is_home_visit_done: ['1'] } },
  showRoomVisit: { counted: { is_show_room_visit_done: 1 }, listed: { is_show_room_visit_done: 1 } },
  testDrive: { counted: { is_testdrive_done: 1 }, listed: { is_testdrive_done: ['1'] } },
  booking: { counted: { is_prebooking_done: 1 } },
  retail: { counted: { status: [Config.INVOICE_ID] } },
  delivery: { counted: { status: [Config.DELIVERED] }, listed: { status: [Config.DELIVERED] } },
};

/** Numbers from the dealer management system. Despite its name, `accessoriesPerCar` is the total for all cars. */
const salesFigures = {
  grossBooking: 'grossBooking',
  netBooking: 'netBooking',
  netRetail: 'netRetail',
  accessoriesPerCar: 'totalAccessoriesValue',
} as const satisfies Partial<Record<Key, keyof DmsKpiTotals>>;

export type SalesKey = keyof typeof salesFigures;

export const isSalesFigure = (key: Key): key is SalesKey => key in salesFigures;

/** Returns the sales number `key` of each member of the team. */
export const salesOf = (key: SalesKey, answers: ServiceResult<DmsKpiTotals>[]) =>
  answers.map(answer => readableValue(answer, totals => totals?.[salesFigures[key]]));

export const shownMeasures = (): Measure[] =>
  enabledMeasures().filter(({ key }) => key !== 'prebooking' || isOn('PREBOOKING'));

const countsConfirmed = () => isOn('SET_PREBOOKING_IS_CONFIRMED');

const prebookedStatuses = () => getValueFromGrowthBook('VIEW_PERFORMANCE_PREBOOKING_COUNT_STATUS_LIST');

export function countAchieved(key: Key, query: LeadListPayload): Promise<ServiceResult<{ count?: number }>> {
  if (key !== 'prebooking') return countLeads({ ...query, ...leadCounts[key]?.counted });
  return countsConfirmed()
    ? countLeads({ ...query, is_prebooking_confirmed: 1 })
    : countPrebookings({ ...query, status: prebookedStatuses() });
}

export const enquiryFilterOf = (key: Key) => leadCounts[key]?.listed;

export const prebookingFilter = (): ListFilter => ({
  prebooking_status: countsConfirmed() ? [Config.PREBOOKING_CONFIRMED_ID] : prebookedStatuses(),
});

export const opensList = (key: Key) => key === 'prebooking' || enquiryFilterOf(key) !== undefined;
