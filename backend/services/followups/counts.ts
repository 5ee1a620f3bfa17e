import { leadsSeenBy } from '@/backend/records/leads';
import { success, type ZepOperations } from '@/backend/services/zep';
import { isDoneWithin, readDoneDays } from './doneDays';

export const followupCountOperations: ZepOperations = {
  '/v1/followup/followup-done-count': ({ body, records, outlet, person }) => {
    const days = readDoneDays(body);
    const leads = new Set(leadsSeenBy(records, outlet, person).map(lead => lead._id));
    const done = records.followups.filter(one => leads.has(one.lead_id) && isDoneWithin(days, one));
    return success({ followup_done_count: done.length });
  },
};
