import { splitOwnerAndOutletId } from '@/core/people/ownerIds';
import { Config } from '@/core/settings/config';
import { type FilterElement, type FilterGroup } from '@/features/leads/query/filterSelection';

export type WholeGroup = 'selectAll' | 'clearAll';

/** Handles a tap on a choice, or on "select all". */
export type ChangeFilter = (groupIndex: number, elementIndex: number, wholeGroup?: WholeGroup) => void;

type ChoiceRules = {
  wholeGroup?: WholeGroup;
  /** In a group that allows only one choice: whether a second tap on the selected choice deselects it */
  isRadioClearable?: boolean;
};

/**
 * Returns the element with its new selection. If nothing changes, it is the same object, so that its choice doesn't
 * re-render.
 */
const withChoice = (element: FilterElement, isSelected: boolean): FilterElement =>
  element.isSelected === isSelected ? element : { ...element, isSelected };

/** Returns the group after a tap on one of its choices. */
export function changeChoice(
  group: FilterGroup,
  elementIndex: number,
  { wholeGroup, isRadioClearable = true }: ChoiceRules = {},
): FilterGroup {
  const tapped = group.filterElements[elementIndex];
  const filterElements = group.filterElements.map(element => {
    if (wholeGroup) return withChoice(element, wholeGroup === 'selectAll');
    // In a group that allows only one choice, the service may list the same choice twice with different ids. Compare
    // the names, so that both entries are selected together.
    if (group.isRadio) {
      const isTakenBack = isRadioClearable && tapped?.isSelected;
      return withChoice(element, !isTakenBack && element.name === tapped?.name);
    }
    return element === tapped ? withChoice(element, !element.isSelected) : element;
  });
  return { ...group, filterElements };
}

export const isLeaderGroup = (group: FilterGroup) => group.id === Config.TEAM_LEADER_FILTER_ID;

/** Returns the owner ids of the chosen team leaders. */
export const chosenLeaders = (groups: readonly FilterGroup[]): string[] =>
  groups
    .filter(isLeaderGroup)
    .flatMap(group => group.filterElements.filter(element => element.isSelected).map(({ _id }) => _id));

/**
 * Selects the sales executives in the teams of the selected team leaders, and deselects all others. `teams` contains
 * the employee codes of each leader's team.
 */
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
