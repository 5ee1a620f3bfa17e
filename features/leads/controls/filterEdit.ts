import { currentOutletId } from '@/core/people/people';
import { createScreenStore } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { getAllTeamLeads } from '@/services/masters/people';
import { type ServiceResult } from '@/services/serviceResult';
import { createResource } from '@/widgets/resource/resource';
import {
  changeChoice,
  chooseTeamMembers,
  chosenLeaders,
  isLeaderGroup,
  type WholeGroup,
} from './filterChoices';

/**
 * Creates a store for a filter's groups while the user edits them. Each choice subscribes only to its own element, so
 * that a tap re-renders only the choices that it changes.
 */
export const createEditedGroups = (filterDetails: FilterGroup[]) =>
  createScreenStore((_before: FilterGroup[], groups: FilterGroup[]) => groups, filterDetails);

/** Creates the state and the actions of the filter sheet. */
export function createFilterEdit(filterDetails: FilterGroup[]) {
  const groups = createEditedGroups(filterDetails);
  const { read, change } = groups;
  const known = new Map<string, string[]>();
  /** Loads the teams of the chosen team leaders, and selects their members in the filter. */
  const teams = createResource((leaders: string[]) => loadTeams(known, leaders), {
    take: () => change(chooseTeamMembers(read(), known)),
  });

  async function handleFilterChange(groupIndex: number, elementIndex: number, wholeGroup?: WholeGroup) {
    const changed = read().map((group, index) =>
      index === groupIndex ? changeChoice(group, elementIndex, { wholeGroup }) : group,
    );
    change(changed);
    const group = changed[groupIndex];
    if (group && isLeaderGroup(group) && isOn('TEAM_LEAD_FILTER_CONCATE_WITH_SE')) {
      await teams.load(chosenLeaders(changed));
    }
    // The user has now chosen the sales executives by hand, so forget the teams. If the teams couldn't be loaded,
    // "Apply" would load them again and replace the user's choice with their members.
    if (group?.id === Config.SALES_EXECUTIVE_FILTER_ID) teams.clear();
  }

  return {
    groups,
    teams,
    handleFilterChange,

    /**
     * Waits for the teams of the selected team leaders, and returns whether they could be loaded. Without their
     * members, the filter would be incomplete.
     */
    async isComplete() {
      const { isLoading, failure } = teams.read();
      return (!isLoading && failure === undefined) || (await teams.requireData()) !== undefined;
    },
  };
}

/** Loads the teams that aren't known yet, and adds them to `teams`. */
async function loadTeams(teams: Map<string, string[]>, leaders: string[]): Promise<ServiceResult> {
  const { lob } = store.getState().auth.userDetails;
  const loadTeam = async (userId: string) => {
    const result = await getAllTeamLeads({ currentOutletId: currentOutletId(), lob, userId });
    if (!result.error) teams.set(userId, result.data?.teamMembers.map(({ code }) => code) ?? []);
    return result;
  };
  const results = await Promise.all(leaders.filter(leader => !teams.has(leader)).map(loadTeam));
  return results.find(({ error }) => error) ?? { error: false, data: true };
}
