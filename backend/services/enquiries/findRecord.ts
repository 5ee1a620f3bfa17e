import { type Fields, text } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { type Lead } from '@/backend/records/leads';
import { type Prebooking } from '@/backend/records/prebookings';
import { type Records } from '@/backend/records/records';

/** Finds the lead whose id is in the request's field `name`. Refuses the request if there is no such lead. */
export function leadOf(records: Records, body: Fields, name = 'id'): Lead {
  const id = text(body, name);
  return records.leads.find(lead => lead._id === id) ?? refuse(404, `No enquiry has the id ${id}`);
}

export function prebookingOf(records: Records, body: Fields): Prebooking {
  const id = text(body, 'id');
  return records.prebookings.find(one => one._id === id) ?? refuse(404, `No pre-booking has the id ${id}`);
}
