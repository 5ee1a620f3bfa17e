import { type ListFilter } from '@/core/store/app';
import { type LeadListPayload } from '@/services/zep/leadRecords';
import { type LeadQueryState } from './leadQuery';
import { type LeadSortKey, sortOrders } from './sortOrders';

const numbers = ['is_testdrive_done', 'is_quotation_done', 'is_home_visit_done', 'unProcessLead'];

/** The filter as the lead list takes it: leaders are owners like their people, and a yes is no list. */
export function leadFilterFields({
  team_leader_owner_id: leaders,
  owner_id: owners,
  ...others
}: ListFilter): LeadListPayload {
  const fields: LeadListPayload = {};
  for (const [key, value] of Object.entries(others)) {
    const [first] = Array.isArray(value) ? value : [];
    if (first !== undefined && numbers.includes(key)) fields[key] = Number(first);
    else if (first !== undefined && key === 'followup_due_data') fields[key] = first;
    else fields[key] = value;
  }
  const allOwners = [leaders, owners].flatMap(ids => (Array.isArray(ids) ? ids : []));
  return allOwners.length > 0 ? { ...fields, owner_id: allOwners } : fields;
}

/** What every list of leads is asked for. Each adds the statuses that it shows. */
export const leadListFields = ({
  filter,
  dateRange,
  search,
  sortBy,
}: LeadQueryState<LeadSortKey>): LeadListPayload => ({
  qualified: [1],
  ...leadFilterFields(filter),
  removeDateRange: true,
  ...dateRange,
  ...searchField(search),
  ...sortOrders[sortBy],
});

/** Blanks alone are no search. */
export const searchField = (search: string) => (search.trim() ? { search } : {});
