import { Config } from '@/core/settings/config';
import { formatDateTimeTimezone } from '@/core/dates/dates';
import { store } from '@/core/store/store';
import { toast } from '@/core/screen/toast';
import { monthToDate } from '@/features/dashboard/periods';
import { sumNonModalWiseAbsoluteTargetData } from '@/features/targets/savedTargets';
import { getDashboardData } from '@/services/dealerManagement';
import { query } from '@/services/shapes/requests';
import { getLeadList, getLeadStatusCounts } from '@/services/zep/leads';
import { fetchTarget } from '@/services/zep/targets';
import { countPrebookings } from './listCounts';
import { type MonthFigureAction } from './figureReducers';
import { writeAnswer, writeMonthFigure } from './writeFigures';

async function fetchMonthTargets() {
  const result = await fetchTarget({ year_month: formatDateTimeTimezone(undefined, 'YYYYMM') });
  if (result.error || !result.data) return undefined;
  const total = sumNonModalWiseAbsoluteTargetData([result.data.data ?? []].flat());
  return {
    enquiry: Number(total.enquiry),
    grossBooking: Number(total.grossBooking),
    netRetail: Number(total.netRetail),
    accesories: Number(total.accessoriesPerCar),
  };
}

async function countEnquiries() {
  const enquiries = { qualified: [1], not_status: [Config.LOST_ID] };
  const result = await getLeadList({ total_count_only: 1, ...enquiries, ...monthToDate() });
  if (result.error) return 0;
  return result.data && (result.data.totalLeadCount ?? 0);
}

/** Without a booking this month, the answer has no entry for them. */
async function countBookedLeads() {
  const result = await getLeadStatusCounts(monthToDate());
  if (result.error || !result.data) return undefined;
  const booked = result.data.find(({ _id }) => _id.status === Config.BOOKED_ID);
  return Number(booked?.count) || 0;
}

const getCurrentMonthConfirmedPrebookingBookingCount = () =>
  countPrebookings({ status: [Config.CONFIRMED_PREBOOKING_STATUS_ID], ...monthToDate() });

const loadMonthFigure = (
  type: Exclude<MonthFigureAction['type'], 'TARGET'>,
  answer: Promise<number | undefined>,
) => writeAnswer(type, answer, value => writeMonthFigure({ type, value }));

/** The month's targets, and what the enquiry service knows of how far they are reached. */
export async function getTargetStatistics() {
  await Promise.all([
    writeAnswer('TARGET', fetchMonthTargets(), value => writeMonthFigure({ type: 'TARGET', value })),
    loadMonthFigure('ENQUIRY', countEnquiries()),
    loadMonthFigure('GROSS_BOOKING', countBookedLeads()),
    loadMonthFigure('PRE_BOOKING', getCurrentMonthConfirmedPrebookingBookingCount()),
  ]);
}

function salesQuery() {
  const { currentOutlet, userDetails } = store.getState().auth;
  const { fromDate, toDate } = monthToDate();
  return query({
    dealerCode: currentOutlet?._id,
    lob: userDetails.lob,
    startDate: fromDate,
    endDate: toDate,
    employeeCode: userDetails.employeeCode,
    designation: userDetails.designation,
  });
}

/** What the dealer management system knows of the month. */
export const getConversionStatistics = () =>
  writeAnswer('SALES', getDashboardData(salesQuery()), result => {
    if (result.error) toast.error(result.message);
    else if (result.data) {
      writeMonthFigure({ type: 'NET_RETAIL', value: result.data.netRetail });
      writeMonthFigure({ type: 'ACCESSORIES', value: result.data.totalAccessoriesValue });
    }
  });
