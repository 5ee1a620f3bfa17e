import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type ServiceResult } from './serviceResult';
import { operation } from './shapes/operation';
import { get } from './shapes/requests';

/** Sales figures of a period. */
export type DmsKpiTotals = {
  grossBooking: number;
  grossRetail: number;
  netBooking: number;
  netRetail: number;
  totalAccessoriesValue: number;
  delivery: number;
};

/** The system writes some of its numbers as texts. */
type DmsKpiRow = Partial<Record<keyof DmsKpiTotals, number | string>>;

function totalsOf(rows: DmsKpiRow[]): DmsKpiTotals {
  const total = (figure: keyof DmsKpiTotals) =>
    rows.reduce((sum, row) => sum + (Number(row[figure]) || 0), 0);
  return {
    grossBooking: total('grossBooking'),
    grossRetail: total('grossRetail'),
    netBooking: total('netBooking'),
    netRetail: total('netRetail'),
    totalAccessoriesValue: total('totalAccessoriesValue'),
    delivery: total('delivery'),
  };
}

const fetchTotals = operation(
  get('DMS', 'DASHBAORDDATA', (wholeQuery: string) => wholeQuery),
  {
    data: ({ data }: { data?: DmsKpiRow[] }) => data && totalsOf(data),
    refuses: ({ data }) => !data,
    refusalText: () => 'Error in DMS API',
    refusalData: 'nothing',
  },
);

/** All zero in markets without the dealer management system. The query comes whole, "?" included. */
export async function getDashboardData(wholeQuery = ''): Promise<ServiceResult<DmsKpiTotals>> {
  if (!isFeatureEnabledGrowthBook('DMS')) return { error: false, data: totalsOf([]) };
  return fetchTotals(wholeQuery);
}
