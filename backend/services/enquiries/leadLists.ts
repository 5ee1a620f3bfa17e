import { number } from '@/backend/http/fields';
import { type Lead } from '@/backend/records/leads';
import { statuses } from '@/backend/records/leadStatuses';
import { isDoneWithin, readDoneDays } from '@/backend/services/followups/doneDays';
import { answerList } from '@/backend/services/listQuery';
import { success, type ZepOperations } from '@/backend/services/zep';
import { selectLeads } from './leadSelection';
import { selectPrebookings } from './prebookingSelection';

export const leadListOperations: ZepOperations = {
  '/v1/leads': call => {
    const answer = answerList(selectLeads(call, call.body), call.body);
    return { ...answer, totalLeadCount: answer.count };
  },

  '/v1/leads/get-pre-booking': call => answerList(selectPrebookings(call, call.body), call.body),

  '/v1/leads/get-pending-pre-booking': call =>
    success({ count: selectPrebookings(call, { ...call.body, status: [statuses.prebooked.id] }).length }),

  // Counts the follow-ups that are due, of leads or of pre-bookings. The date range in the request therefore applies to
  // the next follow-up, not to the day on which the record was created.
  '/v1/leads/leads-count': call => {
    const due =
      call.body.prebooking_followup === 'Y'
        ? selectPrebookings(call, call.body)
        : selectLeads(call, { ...call.body, followup: 1 });
    return success({ followup_due_count: due.length });
  },

  '/v1/lms/get-lead-status': call => {
    const counts = new Map<string, number>();
    for (const { status } of selectLeads(call, call.body)) counts.set(status, (counts.get(status) ?? 0) + 1);
    return success([...counts].map(([status, count]) => ({ _id: { status }, count })));
  },

  '/v1/leads/prebooking-followup-done-count': call => {
    const days = readDoneDays(call.body);
    const seen = new Set(selectPrebookings(call, {}).map(prebooking => prebooking._id));
    const done = call.records.prebookingFollowups.filter(
      followup =>
        followup.current_followup_mode_id && seen.has(followup.prebooking_id) && isDoneWithin(days, followup),
    );
    return success({ followup_done_count: done.length });
  },

  // For general managers: returns the customers who have leads at more than one outlet.
  '/v1/leads/get-duplicate-leads': ({ body, records }) => {
    const byPhone = new Map<string, Lead[]>();
    for (const lead of records.leads) byPhone.set(lead.Phone, [...(byPhone.get(lead.Phone) ?? []), lead]);
    const groups = [...byPhone.values()].filter(leads => new Set(leads.map(lead => lead.outlet_id)).size > 1);
    const limit = number(body, 'limit');
    const start = (number(body, 'page') - 1) * limit;
    return success({
      totalCount: groups.length,
      results: groups.slice(start, start + limit).map(duplicates => ({
        fullName: [duplicates[0]?.first_name, duplicates[0]?.last_name].join(' '),
        phoneNumber: duplicates[0]?.Phone,
        commonEmail: duplicates[0]?.Email,
        duplicates,
      })),
    });
  },
};
