import { splitOwnerAndOutletId } from '@/core/people/ownerIds';
import { Config } from '@/core/settings/config';
import { type FilterElement, type FilterGroup } from '@/features/leads/query/filterSelection';

export type WholeGroup = 'selectAll' | 'clearAll';

/** A tap on a choice, or on the one that stands for the whole group. */
export type ChangeFilter = (groupIndex: number, elementIndex: number, wholeGroup?: WholeGroup) => void;

type ChoiceRules = {
  wholeGroup?: WholeGroup;
  /** A further tap on the only choice of a group takes it back. */
  isRadioClearable?: boolean;
};

/** The same element where nothing changes: whoever watches it needn't draw. */
const withChoice = (element: FilterElement, isSelected: boolean): FilterElement =>
  element.isSelected === isSelected ? element : { ...element, isSelected };

/** The group after a tap. */
export function changeChoice(
  group: FilterGroup,
  elementIndex: number,
  { wholeGroup, isRadioClearable = true }: ChoiceRules = {},
): FilterGroup {
  const tapped = group.filterElements[elementIndex];
  const filterElements = group.filterElements.map(element => {
    if (wholeGroup) return withChoice(element, wholeGroup === 'selectAll');
    // Names, not ids: of a one-choice group the service may list a choice twice.
    if (group.isRadio) {
      const isTakenBack = isRadioClearable && tapped?.isSelected;
      return withChoice(element, !isTakenBack && element.name === tapped?.name);
    }
    return element === tapped ? withChoice(element, !element.isSelected) : element;
  });
  return { ...group, filterElements };
}

export const isLeaderGroup = (group: FilterGroup) => group.id === Config.TEAM_LEADER_FILTER_ID;

/** The owner ids of the chosen team leaders. */
export const chosenLeaders = (groups: readonly FilterGroup[]): string[] =>
  groups
    .filter(isLeaderGroup)
    .flatMap(group => group.filterElements.filter(element => element.isSelected).map(({ _id }) => _id));

/** Chooses exactly the executives of the chosen leaders' teams. `teams` holds employee codes by leader. */
export function chooseTeamMembers(
  groups: readonly FilterGroup[],
  teams: ReadonlyMap<string, readonly string[]>,
): FilterGroup[] {
  const members = new Set(chosenLeaders(groups).flatMap(leader => teams.get(leader) ?? []));
  return groups.map(group =>
    group.id === Config.SALES_EXECUTIVE_FILTER_ID
      ? {
          ...group,
          filterElements: group.filterElements.map(element =>
            withChoice(element, members.has(splitOwnerAndOutletId(element._id, 'USERNAME'))),
          ),
        }
      : group,
  );
}
