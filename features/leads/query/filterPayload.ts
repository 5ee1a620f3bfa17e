import { type ListFilter } from '@/core/store/app';
import { type LeadListPayload } from '@/services/zep/leadRecords';
import { type FilterGroup } from './filterGroups';

/** Their ids may hold a dash of their own. */
const undividedGroups = ['owner_id', 'team_leader_owner_id', 'model_code'];

/** What is selected, as the filter that screens hand each other. */
export const buildFilterPayloadFromFilterDetails = (groups: readonly FilterGroup[]) =>
  selectionByKey(groups, key => !undividedGroups.includes(key));

/** The selected ids by group. In divided groups an id "a-b" is a source and its part, which has a list of its own. */
export function selectionByKey(
  groups: readonly FilterGroup[],
  isDivided: (key: string) => boolean,
): ListFilter {
  const selection: Record<string, string[]> = {};
  const add = (key: string, id: string) => (selection[key] ??= []).push(id);
  for (const { key, filterElements } of groups) {
    for (const { _id } of filterElements.filter(element => element.isSelected)) {
      const [source = _id, part] = isDivided(key) ? _id.split('-') : [_id];
      add(key, source);
      if (part !== undefined) add('lead_sub_source_id', part);
    }
  }
  return selection;
}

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
