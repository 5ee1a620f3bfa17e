import { type Fields } from '@/backend/http/fields';
import { createAbsences } from './absences';
import { createCatalogue } from './catalogue';
import { createConsents } from './consents';
import { createDrafts } from './drafts';
import { createEvents } from './events';
import { type FlagValues } from './flags';
import { createAllocations } from './leadAllocation';
import { createLeadExports } from './leadExports';
import { createScoreConfigurations } from './leadScoring';
import { createNotifications } from './notifications';
import { createPeople, createTeams } from './people';
import { createPotentialLeads } from './potentialLeads';
import { createPrebookings, plannedFollowup } from './prebookings';
import { createQuotations } from './quotations';
import { createCallLogs } from './sampleCalls';
import { createLeads } from './sampleLeads';
import { createUploads } from './sampleUploads';
import { createSignIns } from './sessions';
import { createTargets } from './targets';

/**
 * Creates all sample records. Called when a server starts, and again when a test resets the records. The services
 * change these records directly. Each kind of record has a file of its own in this folder.
 */
export function createRecords(flagOverrides: FlagValues = {}, leadCount = 0) {
  const people = createPeople();
  const catalogue = createCatalogue();
  const { leads, followups } = createLeads(catalogue, people, leadCount);
  const prebookings = createPrebookings(leads, catalogue);
  const quotations = createQuotations();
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
    consents: createConsents(leads),
    /** Phone numbers and e-mail addresses that customers have confirmed with a one-time password */
    verifiedContacts: new Set<string>(),
    callLogs: createCallLogs(leads),
    quotations,
    potentialLeads: createPotentialLeads(people),
    prebookings,
    prebookingFollowups: prebookings.map(plannedFollowup),
    prebookingSettings: Object.fromEntries<Fields>([]),
    drafts: createDrafts(people, leads),
    lastDraft: 0,
    allocations: createAllocations(people),
    scoreConfigurations: createScoreConfigurations(),
    leadExports: createLeadExports(people),
    notifications: createNotifications(people, leads, prebookings),
    targets: createTargets(people, catalogue),
    defaultApp: 'ZEP',
    uploads: createUploads(quotations),
  };
}

export type Records = ReturnType<typeof createRecords>;
