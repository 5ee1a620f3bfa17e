import { isSalesExecutive } from '@/core/people/people';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { countLeads, countPrebookings } from '@/features/leads/listCounts';
import { type ServiceResult } from '@/services/serviceResult';
import { type CountAction } from './figureReducers';
import { homeFigures, writeCount } from './homeFigures';

/** Loads the count of a tile. If that fails, the tile shows 0. */
function loadTile(type: CountAction['type'], request: Promise<ServiceResult<{ count?: number }>>) {
  const write = (value?: number) => writeCount({ type, value: value ?? 0 });
  return homeFigures.load(
    type,
    request,
    answer => write(answer?.count),
    () => write(),
  );
}

/** Loads the counts for the tiles that the user sees on the home screen. */
export async function getDashboardHeaderData() {
  const isManager = !isSalesExecutive();
  const showsPrebookings = isOn('PREBOOKING') && isOn('PENDING_PREBOOKING_ON_DASHBOARD');
  const open = { status: Config.OPEN_LEAD_STATUS_LIST };

  await Promise.all([
    loadTile('PENDING_BOOKING', countPrebookings({ status: [Config.BOOKED_ID] })),
    loadTile('INVOICED', countPrebookings({ status: [Config.INVOICE_ID] })),
    loadTile('DELIVERED', countPrebookings({ status: [Config.DELIVERED] })),
    isManager && loadTile('REQUEST_TO_LOST', countLeads({ status: [Config.REQ_LOST_ID] })),
    isManager && loadTile('REQUEST_TO_REOPEN', countLeads({ status: [Config.REQUEST_TO_REOPEN_ID] })),
    showsPrebookings && loadTile('PENDING_PREBOOKING', countPrebookings({ status: [Config.PREBOOKED_ID] })),
    loadTile('UNPROCESSED_LEADS', countLeads({ ...open, unProcessLead: 1 })),
    isOn('OPEN_ENQURIES') && loadTile('OPEN_ENQUIRY', countLeads(open)),
  ]);
}
