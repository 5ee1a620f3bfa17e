import { isOn } from '@/core/settings/remoteSettings';
import { memberOf } from '@/core/values/outsideValues';
import { asListOf, asRecord, mapped, orElse, type Read } from '@/core/values/readers';
import { type ServiceResult } from './serviceResult';
import { operation } from './shapes/operation';
import { get } from './shapes/requests';
import { asPrice, inData } from './shapes/zepShapes';

const figure = orElse(asPrice, 0);

/** Sales figures of a period. */
const asSalesFigures = asRecord({
  grossBooking: figure,
  grossRetail: figure,
  netBooking: figure,
  netRetail: figure,
  totalAccessoriesValue: figure,
  delivery: figure,
});
export type DmsKpiTotals = Read<typeof asSalesFigures>;

function totalsOf(rows: DmsKpiTotals[]): DmsKpiTotals {
  const total = (figure: keyof DmsKpiTotals) => rows.reduce((sum, row) => sum + row[figure], 0);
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
    data: mapped(inData(asListOf(asSalesFigures)), totalsOf),
    refuses: body => !memberOf(body, 'data'),
    refusalText: () => 'Error in DMS API',
    refusalData: 'nothing',
  },
);

/**
 * Loads the sales figures of the dealer management system. In markets without it, they are all 0. The caller passes the
 * whole query, including the "?".
 */
export async function getDashboardData(wholeQuery = ''): Promise<ServiceResult<DmsKpiTotals>> {
  if (!isOn('DMS')) return { error: false, data: totalsOf([]) };
  return fetchTotals(wholeQuery);
}
