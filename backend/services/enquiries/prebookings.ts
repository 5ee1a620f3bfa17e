import { type Fields, optionalDay, optionalMoment, optionalText, text } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { now } from '@/backend/records/days';
import { type Lead } from '@/backend/records/leads';
import { findStatus, statuses } from '@/backend/records/leadStatuses';
import { fullName, titles } from '@/backend/records/people';
import {
  createPrebooking,
  endedPrebookings,
  plannedFollowup,
  type Prebooking,
  setPrebookingStatus,
} from '@/backend/records/prebookings';
import { type Records } from '@/backend/records/records';
import { declined, done, success, type ZepOperations } from '@/backend/services/zep';
import { leadOf, prebookingOf } from './findRecord';

function readStatus(body: Fields, name: string): string {
  const status = findStatus(text(body, name));
  return status ? status.id : refuse(400, `"${name}" is unknown`);
}

function changeStatus(records: Records, prebooking: Prebooking, id: string) {
  const lead = records.leads.find(one => one._id === prebooking.lead_id);
  setPrebookingStatus(prebooking, lead, id, now());
}

/** The name of each stage of a sale, by status id. All other statuses are called "Pre-booking". */
const stages: Partial<Record<string, string>> = {
  [statuses.booked.id]: 'Booking',
  [statuses.allotted.id]: 'Booking',
  [statuses.invoiced.id]: 'Invoice',
  [statuses.delivered.id]: 'Delivery',
};

/**
 * Refuses a pre-booking with invalid fields, as the real service does. `stored` is the existing record if the request
 * changes one.
 */
function checkForm(body: Fields, { verifiedContacts }: Records, stored?: Prebooking) {
  const { address, vin, vin_number_data: vins = vin } = body;
  if (address && !(Array.isArray(address) && address.length === 2)) {
    refuse(400, '"address" must hold that of the bill and that of the delivery');
  }
  if (vins && !(Array.isArray(vins) && vins.every(vin => typeof vin === 'string'))) {
    refuse(400, '"vin_number_data" must hold texts');
  }
  optionalDay(body, 'tentative_delivery_date');
  optionalMoment(body, 'email_reminder_date');
  for (const name of ['verified_email', 'verified_phone'] as const) {
    const contact = optionalText(body, name);
    if (contact && contact !== stored?.[name] && !verifiedContacts.has(contact)) {
      refuse(400, `"${name}" hasn't been confirmed by a code`);
    }
  }
}

/** Tells whether a lead has a pre-booking that is neither cancelled nor expired. Such a lead can't get another one. */
const hasStandingPrebooking = ({ prebookings }: Records, { prebooking_doc_id }: Lead) =>
  prebookings.some(({ _id, status }) => _id === prebooking_doc_id && !endedPrebookings.includes(status));

export const prebookingOperations: ZepOperations = {
  '/v1/leads/get-Pre-Booking-By-Id': ({ body, records }) => success(prebookingOf(records, body)),

  // Creates a pre-booking. If the request contains the status of a booking, the record is a booking from the start.
  '/v1/leads/create-pre-booking': ({ body, records }) => {
    const status = 'prebooking_status_id' in body ? readStatus(body, 'prebooking_status_id') : undefined;
    const lead = leadOf(records, body, 'lead_id');
    checkForm(body, records);
    if (hasStandingPrebooking(records, lead)) return declined('This enquiry has a pre-booking already');
    // One of the forms doesn't ask for the customer's contact. The record then gets that of the enquiry.
    const hasContact = 'email' in body || 'phone' in body;
    const prebooking = createPrebooking(records.prebookings.length + 1, lead, {
      ...(!hasContact && { email: lead.Email, phone: lead.Phone }),
      ...body,
      at: now(),
      status: status ?? statuses.prebooked.id,
    });
    records.prebookings.push(prebooking);
    records.prebookingFollowups.push(plannedFollowup(prebooking, records.prebookingFollowups.length + 1));
    records.drafts.delete(optionalText(body, 'draft_id'));
    return done('Pre-booking created', { data: { id: prebooking._id } });
  },

  // Changes a pre-booking. The app also uses this to turn it into a booking, an invoice or a delivery: these are the
  // same record with more fields and a later status.
  '/v1/leads/update-pre-booking': ({ body, records }) => {
    const prebooking = prebookingOf(records, body);
    const { _id, lead_id, prebooking_id, status, lead_status, submitted_on, booking_submitted_on } =
      prebooking;
    checkForm(body, records, prebooking);
    if (![undefined, lead_id].includes(optionalText(body, 'lead_id') || undefined)) {
      refuse(400, '"lead_id" is that of another enquiry');
    }
    const { id: _, prebooking_status_id: wanted, vin, snp, ...fields } = body;
    Object.assign(prebooking, fields, vin && { vin_number_data: vin }, snp && { snp_order_number: snp }, {
      _id,
      lead_id,
      prebooking_id,
      status,
      lead_status,
      submitted_on,
      booking_submitted_on,
    });
    if (wanted) changeStatus(records, prebooking, readStatus(body, 'prebooking_status_id'));
    const stage = stages[prebooking.status];
    return done(`${stage ?? 'Pre-booking'} ${stage === stages[status] ? 'updated' : 'created'}`);
  },

  '/v1/leads/pre-booking-status-change': ({ body, records }) => {
    const prebooking = prebookingOf(records, body);
    const { id: _, prebooking_status: __, is_cancelled: ___, vin_number: ____, ...fields } = body;
    changeStatus(records, prebooking, readStatus(body, 'prebooking_status'));
    Object.assign(prebooking, fields);
    const vin = optionalText(body, 'vin_number')?.trim();
    const { vin_number_data: vins = [] } = prebooking;
    if (vin && !vins.includes(vin)) prebooking.vin_number_data = [...vins, vin];
    return done(`Status changed to ${prebooking.lead_status}`);
  },

  '/v1/leads/save-prebooking-followup': ({ body, records, person }) => {
    const prebooking = prebookingOf(records, body);
    const { id: _, status: __, ...fields } = body;
    changeStatus(records, prebooking, readStatus(body, 'status'));
    const email_reminder_date = optionalText(body, 'email_reminder_date');
    Object.assign(prebooking, fields, { email_reminder_date });
    records.prebookingFollowups.push({
      ...fields,
      _id: `prebookingFollowup${records.prebookingFollowups.length + 1}`,
      prebooking_id: prebooking._id,
      created_at: now(),
      followup_owner_name: fullName(person),
      designation: titles[person.designation],
      lead_status: prebooking.lead_status,
      email_reminder_date,
    });
    return done('Follow-up saved');
  },

  '/v1/leads/get-prebooking-history': ({ body, records }) => {
    const { _id } = prebookingOf(records, body);
    return success(records.prebookingFollowups.filter(one => one.prebooking_id === _id).reverse());
  },

  '/v1/leads/get-prebooking-timer-data': ({ records, outlet }) =>
    success(records.prebookingSettings[outlet] ?? []),

  '/v1/leads/save-preebooking-timer-data': ({ body, records, outlet }) => {
    records.prebookingSettings[outlet] = body;
    return done('Settings saved', { data: body });
  },
};
