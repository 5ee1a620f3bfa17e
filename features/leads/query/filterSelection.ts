import { type ListFilter } from '@/core/store/app';
import { type FilterListGroup } from '@/services/zep/filters';

export type FilterElement = { _id: string; name: string; isSelected: boolean };

/** A group of choices as the filter sheet edits it. */
export type FilterGroup = Pick<FilterListGroup, 'filterName' | 'key' | 'lead_list' | 'role_id'> & {
  id: string;
  filterElements: FilterElement[];
  /** One choice at most. */
  isRadio: boolean;
};

/** Their ids may hold a dash of their own. */
const undividedGroups = ['owner_id', 'team_leader_owner_id', 'model_code'];

/** What is selected, as the filter that screens hand each other. */
export const buildFilterPayloadFromFilterDetails = (groups: readonly FilterGroup[] | null | undefined) =>
  selectionByKey(groups ?? [], key => !undividedGroups.includes(key));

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
