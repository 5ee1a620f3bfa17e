import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { toast } from '@/core/screen/toast';
import { createScreenStore } from '@/core/screen/screenStore';
import { whileBusy } from '@/core/screen/whileBusy';
import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { getAllTeamLeads } from '@/services/masters/people';
import {
  changeChoice,
  chooseTeamMembers,
  chosenLeaders,
  isLeaderGroup,
  type WholeGroup,
} from './filterChoices';

/** A filter's groups while they are edited. Each choice watches itself: a tap draws no others. */
export const createEditedGroups = (filterDetails: FilterGroup[]) =>
  createScreenStore((_before: FilterGroup[], groups: FilterGroup[]) => groups, filterDetails);

/** What the filter sheet edits. */
export function createFilterEdit(filterDetails: FilterGroup[]) {
  const groups = createEditedGroups(filterDetails);
  const { read, change } = groups;
  const teams = new Map<string, string[]>();

  async function handleFilterChange(groupIndex: number, elementIndex: number, wholeGroup?: WholeGroup) {
    const changed = read().map((group, index) =>
      index === groupIndex ? changeChoice(group, elementIndex, { wholeGroup }) : group,
    );
    change(changed);
    const isAboutLeaders = changed.some((group, index) => index === groupIndex && isLeaderGroup(group));
    if (!isAboutLeaders || !isFeatureEnabledGrowthBook('TEAM_LEAD_FILTER_CONCATE_WITH_SE')) return;
    await loadTeams(teams, chosenLeaders(changed));
    change(chooseTeamMembers(read(), teams));
  }

  return { groups, handleFilterChange };
}

/** Adds the teams that aren't known yet. One that can't be had is asked for again the next time. */
async function loadTeams(teams: Map<string, string[]>, leaders: string[]) {
  const unknown = leaders.filter(leader => !teams.has(leader));
  if (unknown.length === 0) return;
  const { currentOutlet, userDetails } = store.getState().auth;
  const loadTeam = async (userId: string) => {
    const { lob } = userDetails;
    const result = await getAllTeamLeads({ currentOutletId: currentOutlet?._id ?? '', lob, userId });
    if (result.error) toast.error(result.message);
    else teams.set(userId, result.data?.teamMembers?.map(({ code }) => code) ?? []);
  };
  await whileBusy(() => Promise.all(unknown.map(loadTeam)));
}
