import { splitOwnerAndOutletId } from '@/core/people/ownerIds';
import { isTeamLead } from '@/core/people/people';
import { type ListFilter } from '@/core/store/app';
import { store } from '@/core/store/store';
import { type OptionItem } from '@/core/values/selection';
import { type FilterListGroup, type FilterListResult } from '@/services/zep/filters';
import { type FilterGroup, selectionByKey } from './filterSelection';

const radioGroups = ['is_testdrive_done', 'Opened'];
const ownerGroups = ['owner_id', 'team_leader_owner_id'];

type FilterAnswer = {
  filterResponse?: FilterListGroup[];
  /** A team leader's people. */
  teamLeaderDetails?: readonly OptionItem[];
  /** The filter whose choices are selected. */
  defualtFilter?: ListFilter | null;
};

/**
 * The filter service's groups: once with nothing selected, and once with the choices of the filter in force. Nothing when
 * the answer lacks them, or a team leader's people.
 */
export function filterDetailsStructuringData({
  filterResponse,
  teamLeaderDetails,
  defualtFilter,
}: FilterAnswer) {
  if (!Array.isArray(filterResponse) || (isTeamLead() && !Array.isArray(teamLeaderDetails))) return undefined;
  const isOwnerShown = ownerRule(teamLeaderDetails);
  const initialData = filterResponse.map((group): FilterGroup => {
    const { filterName, id, key, lead_list, role_id } = group;
    return {
      filterName,
      id,
      key,
      lead_list,
      role_id,
      isRadio: radioGroups.includes(key),
      filterElements: Object.entries(choicesOf(group))
        .filter(([_id]) => !ownerGroups.includes(key) || isOwnerShown(_id))
        .map(([_id, name]) => ({ _id, name, isSelected: false })),
    };
  });
  const newData = initialData.map(group => ({
    ...group,
    filterElements: group.filterElements.map(element => ({
      ...element,
      isSelected: isChosen(group.key, element._id, defualtFilter ?? {}),
    })),
  }));
  const finalFilterPayload = selectionByKey(newData, key => key === 'lead_source_id');
  return { formattedReponse: { initialData, newData }, finalFilterPayload };
}

/** What a list's filter can be put together from, with the choices of the one in force. */
export function filterGroupsOf(
  { filterData, teamLeaderMembers }: FilterListResult,
  filter: ListFilter,
  /** Names by key. */
  handedOver: Record<string, string> = {},
): FilterGroup[] {
  const isOffered = (key: string) => filterData.some(group => group.key === key);
  const added = Object.entries(handedOver)
    .filter(([key]) => key in filter && !isOffered(key))
    .map(([key, name]) => generateFilterData(key, name))
    .map(group => ({ ...group, id: String(group.id) }));
  const groups = filterDetailsStructuringData({
    // Only the notifications' group may lack its key: here the choices would be sent under no name.
    filterResponse: [...filterData.filter(({ key }) => key), ...added],
    teamLeaderDetails: teamLeaderMembers,
    defualtFilter: filter,
  });
  return groups?.formattedReponse.newData ?? [];
}

/** A group of one choice, for a filter that the service doesn't offer. */
export const generateFilterData = (key: string, filterName: string) => ({
  data: { 1: 'Yes' },
  is_active: 1,
  filterName,
  id: Date.now(),
  key,
});

const choicesOf = (group: FilterListGroup) =>
  group[`data_${store.getState().auth.userDetails.lob}`] ?? group.data;

/** Team leaders choose among their own people, everyone else among those of the current outlet. */
function ownerRule(teamLeaderDetails: readonly OptionItem[] = []) {
  if (isTeamLead()) {
    const members = new Set(teamLeaderDetails.map(member => member._id));
    return (ownerId: string) => members.has(ownerId);
  }
  const outlet = store.getState().auth.currentOutlet?._id;
  return (ownerId: string) => splitOwnerAndOutletId(ownerId, 'DEALER_NAME') === outlet;
}

/** A lead source with a part is one choice, but its two ids are kept in lists of their own. */
function isChosen(key: string, id: string, filter: ListFilter): boolean {
  const includes = (name: string, wanted: string | undefined) => {
    const chosen = filter[name];
    return Array.isArray(chosen) && wanted !== undefined && chosen.includes(wanted);
  };
  const [source, part] = id.split('-');
  return (
    includes(key, id) ||
    (key === 'lead_source_id' && includes(key, source) && includes('lead_sub_source_id', part))
  );
}
