import { refuse } from '@/backend/http/refusal';
import { ownerId, type Person } from '@/backend/records/people';
import { type ZepCall } from '@/backend/services/zep';

/**
 * Finds the new owner of a lead by owner id. Refuses an id from another outlet, because only people at the lead's
 * outlet can own the lead.
 */
export const colleagueOf = ({ records }: ZepCall, outlet: string, id: string): Person =>
  records.people.find(person => ownerId(outlet, person.code) === id) ??
  refuse(400, `Nobody at the lead's outlet has the owner id ${id}`);
