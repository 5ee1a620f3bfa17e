import { type Fields } from '@/backend/http/fields';
import { leadSources } from '@/backend/records/leadMasters';
import { type Lead, leadsSeenBy, nextFollowupDay } from '@/backend/records/leads';
import { renewScore } from '@/backend/records/leadScoring';
import { statusRank } from '@/backend/records/leadStatuses';
import { byText, newestFirst, type ListRules, type RowFilter, select } from '@/backend/services/listQuery';
import { type ZepCall } from '@/backend/services/zep';

const among =
  (field: keyof Lead): RowFilter<Lead> =>
  (lead, ids) =>
    ids.includes(String(lead[field]));

/**
 * Creates a filter for a field that is true or false. The request contains 1 for leads whose field is true, and 0 for
 * the others.
 */
const isTrue =
  (field: keyof Lead): RowFilter<Lead> =>
  (lead, [wanted]) =>
    Boolean(lead[field]) === (wanted === '1');

const isWantedPart = (sourceId: unknown, ids: string[]) =>
  leadSources.find(source => source.id === sourceId)?.parts?.some(part => ids.includes(part.id));

const isAboutFollowups = (query: Fields) => 'followup' in query || 'followup_due_data' in query;

const rules: ListRules<Lead> = {
  filters: {
    status: among('status'),
    not_status: (lead, ids) => !ids.includes(lead.status),
    owner_id: among('owner_id'),
    model_code: among('model_code'),
    lead_mode_id: among('lead_mode_id'),
    customer_type_id: among('customer_type_id'),
    lead_source_id: among('lead_source_id'),
    // The request contains the chosen sources and sub-sources in separate lists. A chosen sub-source hides only the
    // other leads of the same source. Leads from the other chosen sources stay in the list.
    lead_sub_source_id: (lead, ids) =>
      ids.includes(String(lead.lead_sub_source_id)) || !isWantedPart(lead.lead_source_id, ids),
    Opened: isTrue('lead_opened_by_assignee'),
    unProcessLead: (lead, [wanted]) => !lead.first_contact_done === (wanted === '1'),
    is_quotation_done: isTrue('is_quotation_done'),
    is_home_visit_done: isTrue('is_home_visit_done'),
    is_show_room_visit_done: isTrue('is_show_room_visit_done'),
    is_testdrive_done: isTrue('is_testdrive_done'),
    is_prebooking_done: isTrue('is_prebooking_done'),
    is_prebooking_confirmed: isTrue('is_prebooking_confirmed'),
    followup: lead => nextFollowupDay(lead) !== '',
    followup_due_data: lead => nextFollowupDay(lead) !== '',
  },
  orders: {
    sorting_by_created_date: newestFirst(lead => lead.submitted_on),
    // "9" sorts leads without a planned follow-up to the end, because all dates begin with a lower digit.
    sorting_by_followup_date: byText(lead => lead.email_reminder_date[0] ?? '9'),
    sorting_by_lead_status: (one, other) => statusRank(one.status) - statusRank(other.status),
    sorting_by_followup_count: (one, other) => other.followup_count - one.followup_count,
    sorting_by_lead_category: (one, other) => (other.lead_score ?? 0) - (one.lead_score ?? 0),
  },
  searched: lead => [
    lead.first_name,
    lead.middle_name,
    lead.last_name,
    lead.Phone,
    lead.Email,
    lead.enquiry_id,
  ],
  day: (lead, query) => (isAboutFollowups(query) ? nextFollowupDay(lead) : lead.submitted_on.slice(0, 10)),
  others: ['qualified', 'removeDateRange', 'last_modified_date'],
};

/**
 * Returns the leads that match the query and that the person may see. By default, the newest lead comes first. In lists
 * of follow-ups, the earliest follow-up comes first.
 */
export function selectLeads({ records, outlet, person }: ZepCall, query: Fields): Lead[] {
  const order = isAboutFollowups(query) ? 'sorting_by_followup_date' : 'sorting_by_created_date';
  const isSorted = Object.keys(rules.orders).some(name => name in query);
  const leads = leadsSeenBy(records, outlet, person);
  for (const lead of leads) renewScore(records.scoreConfigurations, lead);
  return select(leads, isSorted ? query : { ...query, [order]: 1 }, rules);
}
