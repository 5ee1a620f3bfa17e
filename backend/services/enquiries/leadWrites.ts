import { type Fields, optionalText, text, texts } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { keepConsents } from '@/backend/records/consents';
import { contactTime, now } from '@/backend/records/days';
import { addFollowup } from '@/backend/records/followups';
import { leadModes } from '@/backend/records/leadMasters';
import { type Lead, leadsOfCustomer, numberedLead, ownerOf, setStatus } from '@/backend/records/leads';
import { findStatus, statusByDate } from '@/backend/records/leadStatuses';
import { notify } from '@/backend/records/notifications';
import { fullName, ownerId, titles } from '@/backend/records/people';
import { declined, done, type ZepCall, type ZepOperations } from '@/backend/services/zep';
import { colleagueOf } from './colleagues';
import { leadOf } from './findRecord';

/**
 * Assigns a lead to an owner. If this isn't the current user, the owner is notified, and the lead counts as new until
 * the owner opens it. The follow-ups of the former owner stay in the lead's history.
 */
function giveTo(call: ZepCall, lead: Lead, id: string) {
  const owner = colleagueOf(call, lead.outlet_id, id);
  Object.assign(lead, ownerOf(lead.outlet_id, owner), {
    lead_opened_by_assignee: owner === call.person,
    previous_lead_assigned_date: contactTime(),
  });
  if (owner === call.person) return;
  notify(call.records.notifications, owner, lead.outlet_id, {
    dlra_module: 'enquirydetails',
    lead_id: lead._id,
    title: 'New enquiry for you',
    description: `${lead.first_name} ${lead.last_name}, ${lead.model ?? ''} (${lead.enquiry_id})`,
  });
}

/** Fields that the app's forms send, but that aren't stored in the lead */
const notStored = [
  'draft_id',
  'enquiryFromLocalStorage',
  'id',
  'imagesToUpload',
  'isQuotationToBeSent',
  'outletId',
  'quotationDetails',
];
const keptOnEdit = ['owner_id', 'owner_name', 'status', 'lead_mode_id'];

const fieldsOf = (body: Fields, left: string[] = []): Fields =>
  Object.fromEntries(
    Object.entries(body).filter(([name]) => !notStored.includes(name) && !left.includes(name)),
  );

export const leadWriteOperations: ZepOperations = {
  '/v1/leads/create-lead': call => {
    const { body, records, person } = call;
    // Use the outlet from the request, because the user may have switched to another outlet since they created the
    // enquiry offline.
    const outlet = text(body, 'outletId');
    if (!person.outlets.includes(outlet)) return declined('You do not work at this outlet');
    // Enquiries that were created offline contain no status, because the app has to load the status from this service.
    const status = optionalText(body, 'status') || statusByDate(text(body, 'likely_purchase_date')).id;
    if (!findStatus(status)) refuse(400, `"status" ${status} is unknown`);
    const [phone, email] = [optionalText(body, 'Phone'), optionalText(body, 'Email')];
    if (!phone && !email) refuse(400, '"Phone" or "Email" is needed');

    const mode = leadModes.find(one => one.id === optionalText(body, 'lead_mode_id'));
    const lead: Lead = {
      ...fieldsOf(body),
      ...numberedLead(records.leads.length + 1),
      ...ownerOf(outlet, person),
      first_name: optionalText(body, 'first_name'),
      last_name: optionalText(body, 'last_name'),
      Phone: phone,
      Email: email,
      user_key: phone || email,
      outlet_id: outlet,
      status: '',
      lead_status: '',
      lead_mode: mode?.name,
      lead_sub_source: optionalText(body, 'lead_sub_source_name'),
      business_type: 'Sales',
      duplicate: leadsOfCustomer(records.leads, phone, email).length > 0 ? 1 : 0,
      submitted_on: now(),
      email_reminder_date: texts(body, 'email_reminder_date'),
      followup_count: 0,
      lead_opened_by_assignee: true,
    };
    setStatus(lead, status);
    if (optionalText(body, 'current_followup_mode_id')) {
      addFollowup(records.followups, lead, {
        ...fieldsOf(body),
        created_at: contactTime(),
        followup_owner_name: fullName(person),
        designation: titles[person.designation],
        status,
        email_reminder_date: optionalText(body, 'email_reminder_date'),
        // The picture of the test drive's route has another field name in follow-ups than in enquiries.
        test_drive_root_image: optionalText(body, 'test_drive_route_map') || undefined,
      });
    }
    giveTo(call, lead, optionalText(body, 'owner_id') || ownerId(outlet, person.code));
    records.leads.push(lead);
    keepConsents(records.consents, phone || email, outlet, body);

    const potential = records.potentialLeads.find(one => one._id === optionalText(body, 'potential_id'));
    if (potential) potential.converted_to_enquiry = true;
    records.drafts.delete(optionalText(body, 'draft_id'));
    return done('Enquiry created', { webform_data_id: { $oid: lead._id } });
  },

  // Changes an enquiry, but not its owner. The form always sends the current user as the owner, even if the enquiry
  // belongs to somebody else.
  '/v1/leads/update-lead': ({ body, records }) => {
    const lead = leadOf(records, body);
    const sent = Object.entries(fieldsOf(body, keptOnEdit));
    // Null in the request deletes the field.
    Object.assign(lead, Object.fromEntries(sent.map(([name, value]) => [name, value ?? undefined])));
    return done('Enquiry updated');
  },

  '/v1/leads/remove-configuration': ({ body, records }) => {
    const lead = leadOf(records, body, 'lead_id');
    if (lead.config_id !== text(body, 'config_id'))
      return declined('This configuration is not linked to the enquiry');
    const linked = Object.keys(lead).filter(name => name.startsWith('config_'));
    Object.assign(lead, Object.fromEntries(linked.map(name => [name, ''])));
    return done('Configuration removed');
  },

  '/v1/leads/owner-assignment': call => {
    giveTo(call, leadOf(call.records, call.body), text(call.body, 'owner_id'));
    return done('Enquiry reassigned');
  },

  '/v1/leads/bulk-owner-assignment': call => {
    const leads = texts(call.body, 'ids').map(id => leadOf(call.records, { id }));
    if (leads.length === 0) refuse(400, '"ids" is missing');
    // Check all leads before any is reassigned, so that an error leaves them all unchanged.
    for (const lead of leads) colleagueOf(call, lead.outlet_id, text(call.body, 'owner_id'));
    for (const lead of leads) giveTo(call, lead, text(call.body, 'owner_id'));
    return done(leads.length === 1 ? '1 enquiry reassigned' : `${leads.length} enquiries reassigned`);
  },
};
