import { optionalText, text } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { now } from '@/backend/records/days';
import { leadModes } from '@/backend/records/leadMasters';
import { leadsOfCustomer, ownerOf, ownersSeenBy } from '@/backend/records/leads';
import { findStatus, statuses } from '@/backend/records/leadStatuses';
import { ownerId } from '@/backend/records/people';
import { numberedPotentialLead, type PotentialLead } from '@/backend/records/potentialLeads';
import { answerList, type ListRules, newestFirst, select } from '@/backend/services/listQuery';
import { done, type ZepCall, type ZepOperations } from '@/backend/services/zep';
import { colleagueOf } from './colleagues';

/**
 * Tells whether a potential lead still needs work. This includes leads for which an employee has requested the status
 * "Lost".
 */
const isActive = (lead: PotentialLead) => !lead.converted_to_enquiry && lead.status !== statuses.lost.id;

const rules: ListRules<PotentialLead> = {
  filters: {
    owner_id: (lead, ids) => ids.includes(lead.owner_id),
    lead_status: (lead, [wanted]) =>
      wanted === 'Active'
        ? isActive(lead)
        : wanted === 'Converted'
          ? lead.converted_to_enquiry
          : lead.status === wanted,
  },
  orders: { submitted_on: newestFirst(lead => lead.submitted_on) },
  searched: lead => [
    lead.first_name,
    lead.middle_name,
    lead.last_name,
    lead.Phone,
    lead.Email,
    lead.potential_enquiry_id,
  ],
  day: lead => lead.submitted_on.slice(0, 10),
  others: ['removeDateRange'],
};

function named({ body, records }: ZepCall): PotentialLead {
  const id = text(body, 'id');
  return records.potentialLeads.find(lead => lead._id === id) ?? refuse(404, `No potential lead ${id}`);
}

export const potentialLeadOperations: ZepOperations = {
  '/v1/leads/get-potential-leads': ({ body, records, outlet, person }) => {
    const owners = ownersSeenBy(records, outlet, person).map(one => ownerId(outlet, one.code));
    const seen = records.potentialLeads.filter(lead => owners.includes(lead.owner_id));
    return answerList(select(seen, { submitted_on: 1, ...body }, rules), body);
  },

  '/v1/leads/create-potential-lead': ({ body, records, outlet, person }) => {
    records.potentialLeads.push({
      ...ownerOf(outlet, person),
      ...body,
      ...numberedPotentialLead(records.potentialLeads.length + 1),
      first_name: optionalText(body, 'first_name'),
      last_name: optionalText(body, 'last_name'),
      Email: optionalText(body, 'Email'),
      Phone: optionalText(body, 'Phone'),
      lead_mode: leadModes[0]?.name,
      status: statuses.undecided.id,
      lead_status: statuses.undecided.name,
      converted_to_enquiry: false,
      submitted_on: now(),
      outlet_id: outlet,
    });
    return done('Potential lead created');
  },

  '/v1/leads/update-potential-lead': call => {
    const status = findStatus(text(call.body, 'status')) ?? refuse(400, '"status" is unknown');
    Object.assign(named(call), { status: status.id, lead_status: status.name });
    return done('Potential lead updated');
  },

  '/v1/leads/potential-lead-owner-assignment': call => {
    const lead = named(call);
    const owner = colleagueOf(call, lead.outlet_id, text(call.body, 'owner_id'));
    Object.assign(lead, ownerOf(lead.outlet_id, owner));
    return done('Potential lead reassigned');
  },

  '/v1/leads/get-duplicate-potential-enquiry': ({ body, records, outlet }) => {
    const [phone, email] = [optionalText(body, 'phone'), optionalText(body, 'email')];
    const [enquiry] = leadsOfCustomer(
      records.leads.filter(lead => lead.outlet_id === outlet),
      phone,
      email,
    );
    if (enquiry) return { error: false, results: enquiry, status: 'Open With Enquiry' };
    const potential = records.potentialLeads.find(
      lead => isActive(lead) && ((phone && lead.Phone === phone) || (email && lead.Email === email)),
    );
    return potential
      ? { error: false, results: potential, status: 'Open' }
      : { error: false, status: 'No Duplicate Found' };
  },
};
