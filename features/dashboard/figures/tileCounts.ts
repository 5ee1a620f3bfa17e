import { Config } from '@/core/settings/config';
import { isSalesExecutive } from '@/core/people/people';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { countLeads, countPrebookings } from './listCounts';
import { loadCount } from './writeFigures';

/** The counts of the tiles that the user sees. */
export async function getDashboardHeaderData() {
  const isManager = !isSalesExecutive();
  const showsPrebookings =
    isFeatureEnabledGrowthBook('PREBOOKING') && isFeatureEnabledGrowthBook('PENDING_PREBOOKING_ON_DASHBOARD');
  const open = { status: Config.OPEN_LEAD_STATUS_LIST };

  await Promise.all([
    loadCount('PENDING_BOOKING', countPrebookings({ status: [Config.BOOKED_ID] })),
    loadCount('INVOICED', countPrebookings({ status: [Config.INVOICE_ID] })),
    loadCount('DELIVERED', countPrebookings({ status: [Config.DELIVERED] })),
    isManager && loadCount('REQUEST_TO_LOST', countLeads({ status: [Config.REQ_LOST_ID] })),
    isManager && loadCount('REQUEST_TO_REOPEN', countLeads({ status: [Config.REQUEST_TO_REOPEN_ID] })),
    showsPrebookings && loadCount('PENDING_PREBOOKING', countPrebookings({ status: [Config.PREBOOKED_ID] })),
    loadCount('UNPROCESSED_LEADS', countLeads({ ...open, unProcessLead: 1 })),
    isFeatureEnabledGrowthBook('OPEN_ENQURIES') && loadCount('OPEN_ENQUIRY', countLeads(open)),
  ]);
}
