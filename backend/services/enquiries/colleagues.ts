import { refuse } from '@/backend/http/refusal';
import { ownerId, type Person } from '@/backend/records/people';
import { type ZepCall } from '@/backend/services/zep';

/**
 * Finds the person with an owner id at an outlet. Refuses ids from other outlets, because only people at the outlet can
 * own its leads.
 */
export const colleagueOf = ({ records }: ZepCall, outlet: string, id: string): Person =>
  records.people.find(person => ownerId(outlet, person.code) === id) ??
  refuse(400, `Nobody at the lead's outlet has the owner id ${id}`);
