import { optionalText } from '@/backend/http/fields';
import { moment } from '@/backend/records/days';
import { leadsOfCustomer } from '@/backend/records/leads';
import { isOpen, statuses } from '@/backend/records/leadStatuses';
import { outletName, ownerId } from '@/backend/records/people';
import { success, type ZepOperations } from '@/backend/services/zep';
import { leadOf } from './findRecord';

export const leadDetailOperations: ZepOperations = {
  // Returns a lead. The request contains `clientSource` only if it comes from the details screen. When the lead's owner
  // opens this screen, the lead no longer counts as new.
  '/v1/leads/get-lead-detail': ({ body, records, person }) => {
    const lead = leadOf(records, body);
    const isOwn = lead.owner_id === ownerId(lead.outlet_id, person.code);
    if (isOwn && optionalText(body, 'clientSource') === 'dealora') lead.lead_opened_by_assignee = true;
    return success(lead);
  },

  '/v1/leads/get-lead-history': ({ body, records }) => {
    const [id, outlet] = [optionalText(body, 'id'), optionalText(body, 'outlet_id')];
    const others = leadsOfCustomer(records.leads, optionalText(body, 'phone'), optionalText(body, 'email'));
    return success(
      others
        .filter(lead => lead._id !== id && (!outlet || lead.outlet_id === outlet))
        .map(lead => ({
          ...lead,
          comments: lead.last_followup_comment,
          outlet_code: lead.outlet_id,
          outlet_name: outletName(lead.outlet_id),
        })),
    );
  },

  '/v1/leads/get-duplicate-enquiries': ({ body, records, outlet }) => {
    const own = records.leads.filter(lead => lead.outlet_id === outlet);
    const known = leadsOfCustomer(own, optionalText(body, 'phone'), optionalText(body, 'email'));
    const results = known.find(lead => isOpen(lead.status)) ?? known[0];
    if (!results) return { error: false, status: 'No Duplicate Found' };
    const others = results.status === statuses.lost.id ? 'Lost' : 'Others';
    return { error: false, results, status: isOpen(results.status) ? 'Open' : others };
  },

  '/v1/leads/get-remark-data': ({ body, records }) => {
    const { remark } = leadOf(records, body);
    return success(
      remark ? [{ user_name: 'Karvon Indonesia', created_at: moment(-1, '11:20'), remark }] : [],
    );
  },
};
