import { refuse } from '@/backend/http/refusal';
import { ownerId, type Person } from '@/backend/records/people';
import { type ZepCall } from '@/backend/services/zep';

/** Finds the person who is to own a lead. Refuses the request if this person doesn't work at the lead's outlet. */
export const colleagueOf = ({ records }: ZepCall, outlet: string, id: string): Person =>
  records.people.find(person => ownerId(outlet, person.code) === id) ??
  refuse(400, `Nobody at the lead's outlet has the owner id ${id}`);
