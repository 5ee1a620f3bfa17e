import { createAbsences } from './absences';
import { createCatalogue } from './catalogue';
import { createEvents } from './events';
import { type FlagValues } from './flags';
import { createPeople, createTeams } from './people';
import { createSignIns } from './sessions';

/**
 * The sample dealership, fresh for each server and after each reset. Services read and change it in place;
 * each subject keeps its data and its small functions in a file of its own here.
 */
export const createRecords = (flagOverrides: FlagValues = {}) => ({
  flagOverrides,
  signIns: createSignIns(),
  people: createPeople(),
  teams: createTeams(),
  absences: createAbsences(),
  catalogue: createCatalogue(),
  events: createEvents(),
  defaultApp: 'ZEP',
  uploads: new Map<string, { type: string; bytes: ArrayBuffer }>(),
});

export type Records = ReturnType<typeof createRecords>;
