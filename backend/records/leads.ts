import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { findStatus } from './leadStatuses';
import { fullName, ownerId, type Person, type Team } from './people';

/** A lead, as the back end stores it and sends it to the app */
export type Lead = EnquiryRecord & {
  enquiry_id: string;
  outlet_id: string;
  first_name: string;
  last_name: string;
  Email: string;
  Phone: string;
  status: string;
  lead_status: string;
  submitted_on: string;
  owner_id: string;
  owner_name: string;
  /** Time of the next follow-up. The list has one entry, or none if no follow-up is planned. */
  email_reminder_date: string[];
  followup_count: number;
  lead_opened_by_assignee: boolean;
  customer_didnt_receive_call?: 0 | 1;
  is_brochure_sent?: boolean;
  /** Ids of the completed actions that count towards the lead's score, oldest first */
  scored?: string[];
  previous_score?: number;
  score_increase?: number;
  last_action_increased?: string;
};

/** Returns the day of the next follow-up, or "" if none is planned. */
export const nextFollowupDay = (lead: Lead): string => lead.email_reminder_date[0]?.slice(0, 10) ?? '';

export function setStatus(lead: Lead, id: string) {
  lead.status = id;
  lead.lead_status = findStatus(id)?.name ?? id;
}

export const numberedLead = (number: number) => ({
  _id: `lead${number}`,
  enquiry_id: `ENQ${String(number).padStart(6, '0')}`,
});

type Staff = { people: Person[]; teams: Team[] };

/**
 * Lists the employees whose leads a person may see. Executives see only their own leads, team leaders also those of
 * their team, and managers all.
 */
export function ownersSeenBy({ people, teams }: Staff, outlet: string, person: Person): Person[] {
  const colleagues = people.filter(one => one.outlets.includes(outlet));
  if (!['SE', 'TL'].includes(person.designation)) return colleagues;
  const members = teams
    .filter(team => team.outlet === outlet && team.leader === person.code)
    .flatMap(team => team.members);
  return colleagues.filter(one => one === person || members.includes(one.code));
}

export function leadsSeenBy(records: Staff & { leads: Lead[] }, outlet: string, person: Person): Lead[] {
  const owners = new Set(ownersSeenBy(records, outlet, person).map(one => ownerId(outlet, one.code)));
  return records.leads.filter(lead => lead.outlet_id === outlet && owners.has(lead.owner_id));
}

/** Returns the leads with this phone number or e-mail address. */
export function leadsOfCustomer(leads: Lead[], phone: string, email: string): Lead[] {
  const lowerCaseEmail = email.toLowerCase();
  return leads.filter(
    lead =>
      (phone && lead.Phone === phone) || (lowerCaseEmail && lead.Email.toLowerCase() === lowerCaseEmail),
  );
}

export const ownerOf = (outlet: string, person: Person) => ({
  owner_id: ownerId(outlet, person.code),
  owner_name: fullName(person),
});
