import { formatDateTimeTimezone } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { store } from '@/core/store/store';
import { monthToDate } from '@/features/dashboard/periods';
import { countPrebookings } from '@/features/leads/listCounts';
import { sumNonModalWiseAbsoluteTargetData } from '@/features/targets/savedTargets';
import { getDashboardData } from '@/services/dealerManagement';
import { readableValue } from '@/services/serviceResult';
import { query } from '@/services/shapes/requests';
import { getLeadList, getLeadStatusCounts } from '@/services/zep/leads';
import { fetchTarget } from '@/services/zep/targets';
import { homeFigures, writeMonthFigure } from './homeFigures';

const loadTargets = () =>
  homeFigures.load(
    'TARGET',
    fetchTarget({ year_month: formatDateTimeTimezone(undefined, 'YYYYMM') }),
    answer => {
      const total = sumNonModalWiseAbsoluteTargetData(answer?.data ?? []);
      writeMonthFigure({
        type: 'TARGET',
        value: {
          enquiry: Number(total.enquiry),
          grossBooking: Number(total.grossBooking),
          netRetail: Number(total.netRetail),
          accesories: Number(total.accessoriesPerCar),
        },
      });
    },
  );

function loadEnquiries() {
  const write = (value?: number) => writeMonthFigure({ type: 'ENQUIRY', value: value ?? 0 });
  const enquiries = { qualified: [1], not_status: [Config.LOST_ID] };
  return homeFigures.load(
    'ENQUIRY',
    getLeadList({ total_count_only: 1, ...enquiries, ...monthToDate() }),
    answer => write(answer?.totalLeadCount),
    () => write(),
  );
}

/** Loads the number of booked leads. If nothing was booked this month, the response has no entry for them. */
const loadBookedLeads = () =>
  homeFigures.load('GROSS_BOOKING', getLeadStatusCounts(monthToDate()), counts => {
    const booked = counts?.find(({ _id }) => _id.status === Config.BOOKED_ID);
    writeMonthFigure({ type: 'GROSS_BOOKING', value: booked?.count ?? 0 });
  });

function getCurrentMonthConfirmedPrebookingBookingCount() {
  const write = (value?: number) => writeMonthFigure({ type: 'PRE_BOOKING', value: value ?? 0 });
  return homeFigures.load(
    'PRE_BOOKING',
    countPrebookings({ status: [Config.CONFIRMED_PREBOOKING_STATUS_ID], ...monthToDate() }),
    answer => write(answer?.count),
    () => write(),
  );
}

/** Loads the month's targets, and the numbers from the enquiry service that show how far the targets are reached. */
export async function getTargetStatistics() {
  await Promise.all([
    loadTargets(),
    loadEnquiries(),
    loadBookedLeads(),
    getCurrentMonthConfirmedPrebookingBookingCount(),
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

/** Loads the month's numbers from the dealer management system. */
export async function getConversionStatistics() {
  const sales = getDashboardData(salesQuery());
  const load = (type: 'NET_RETAIL' | 'ACCESSORIES', figure: 'netRetail' | 'totalAccessoriesValue') =>
    homeFigures.load(
      type,
      sales.then(answer => readableValue(answer, totals => totals?.[figure])),
      (value = 0) => writeMonthFigure({ type, value }),
    );
  await Promise.all([load('NET_RETAIL', 'netRetail'), load('ACCESSORIES', 'totalAccessoriesValue')]);
}
