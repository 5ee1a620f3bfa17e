import { createAbsences } from './absences';
import { createCatalogue } from './catalogue';
import { createEvents } from './events';
import { type FlagValues } from './flags';
import { createNotifications } from './notifications';
import { createPeople, createTeams } from './people';
import { createPrebookings, type PrebookingFollowup } from './prebookings';
import { createLeads } from './sampleLeads';
import { createSignIns } from './sessions';
import { createTargets } from './targets';

/**
 * The sample dealership, fresh for each server and after each reset. Services read and change it in place;
 * each subject keeps its data and its small functions in a file of its own here.
 */
export function createRecords(flagOverrides: FlagValues = {}, leadCount = 0) {
  const people = createPeople();
  const catalogue = createCatalogue();
  const { leads, followups } = createLeads(catalogue, people, leadCount);
  return {
    flagOverrides,
    signIns: createSignIns(),
    people,
    teams: createTeams(),
    absences: createAbsences(),
    catalogue,
    events: createEvents(),
    leads,
    followups,
    prebookings: createPrebookings(leads),
    prebookingFollowups: new Array<PrebookingFollowup>(),
    notifications: createNotifications(people, leads),
    targets: createTargets(people),
    defaultApp: 'ZEP',
    uploads: new Map<string, { type: string; bytes: ArrayBuffer }>(),
  };
}

export type Records = ReturnType<typeof createRecords>;
