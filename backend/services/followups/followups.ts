import { type Fields, optionalMoment, optionalText, text, texts } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { contactTime } from '@/backend/records/days';
import { addFollowup, type Followup, followupsOf } from '@/backend/records/followups';
import { type Lead } from '@/backend/records/leads';
import { findStatus, statuses } from '@/backend/records/leadStatuses';
import { fullName, ownerId, titles } from '@/backend/records/people';
import { leadOf } from '@/backend/services/enquiries/findRecord';
import { declined, done, success, type ZepCall, type ZepOperations } from '@/backend/services/zep';
import { Config } from '@/core/settings/config';

function record({ records, person }: ZepCall, lead: Lead, { id: _, ids: __, ...sent }: Fields) {
  const status = findStatus(text(sent, 'status')) ?? refuse(400, '"status" is unknown');
  addFollowup(records.followups, lead, {
    ...sent,
    created_at: contactTime(),
    followup_owner_name: fullName(person),
    designation: titles[person.designation],
    status: status.id,
    email_reminder_date: sent.email_reminder === 0 ? '' : optionalMoment(sent, 'email_reminder_date'),
  });
}

/**
 * Returns the vehicle that is planned for a lead's next test drive. If the last follow-up was a test drive itself,
 * `test_drive_model_id` is the vehicle that was driven, and only `test_drive_model_id_2` is planned.
 */
function plannedVehicle(last: Followup | undefined): unknown {
  if (last?.next_followup_stage_id !== Config.TEST_DRIVE_ID) return undefined;
  const isDone = last.current_followup_stage_id === Config.TEST_DRIVE_ID;
  return last.test_drive_model_id_2 ?? (isDone ? undefined : last.test_drive_model_id);
}

/** Returns the start of the next hour in the format "2024-05-02 15:00", which the app shows to the user. */
const nextHour = (moment: string) =>
  `${moment.slice(0, 10)} ${String((Number(moment.slice(11, 13)) + 1) % 24).padStart(2, '0')}:00`;

export const followupOperations: ZepOperations = {
  // Saves a follow-up. The app sends it again if it got no response, so a follow-up with a known key isn't saved twice.
  '/v1/followup/post-followup': call => {
    const { body, records } = call;
    const key = optionalText(body, 'idempotency_key');
    const isKnown = key !== '' && records.followups.some(one => one.idempotency_key === key);
    if (!isKnown) record(call, leadOf(records, body), body);
    return done('Follow-up saved');
  },

  '/v1/followup/bulk-request-to-lost': call => {
    const leads = texts(call.body, 'ids').map(id => leadOf(call.records, { id }));
    if (leads.length === 0) refuse(400, '"ids" is missing');
    if (call.body.status === statuses.lost.id) {
      const unasked = leads.find(lead => lead.status !== statuses.lossRequested.id);
      if (unasked) return declined(`Nobody has asked to lose the enquiry ${unasked.enquiry_id}`);
    }
    for (const lead of leads) record(call, lead, call.body);
    return done(leads.length === 1 ? '1 enquiry updated' : `${leads.length} enquiries updated`);
  },

  '/v1/followup/get-comments': ({ body, records }) =>
    success(followupsOf(records.followups, leadOf(records, body))),

  '/v1/followup/post-call-logs': ({ body, records }) => {
    const lead = leadOf(records, body, 'lead_id');
    const time = text(body, 'call_date_time');
    records.callLogs.push({ lead_id: lead._id, time });
    lead.first_call_log ??= time;
    return success({ call_date_time: time });
  },

  '/v1/followup/get-call-logs': ({ body, records }) => {
    const { _id } = leadOf(records, body, 'lead_id');
    return success({
      call_logs_arr: records.callLogs.filter(log => log.lead_id === _id).map(log => log.time),
    });
  },

  // Tells whether a vehicle is free for a test drive. It is taken during the whole hour in which another test drive is
  // planned, and always between 12 and 1 p.m., so that testers can see this case.
  // The request doesn't name the lead. If one of the user's leads has an appointment at exactly this time, assume that
  // it is the test drive in question, and ignore it.
  '/v1/followup/check-test-drive-availability': ({ body, records, person, outlet }) => {
    const vehicle = text(body, 'test_drive_model_id');
    const wanted =
      optionalMoment(body, 'preferred_date_time') || refuse(400, '"preferred_date_time" is missing');
    const hour = wanted.slice(0, 13);
    const isOwnPlan = (lead: Lead) =>
      lead.owner_id === ownerId(outlet, person.code) && lead.email_reminder_date[0] === wanted;
    const isPlanned = records.leads.some(
      lead =>
        !isOwnPlan(lead) &&
        lead.email_reminder_date[0]?.startsWith(hour) &&
        plannedVehicle(followupsOf(records.followups, lead)[0]) === vehicle,
    );
    return isPlanned || wanted.slice(11, 13) === '12'
      ? done('The vehicle is taken at this time. Please choose another time or vehicle.', {
          data: { slotAvailable: 0, AvailableTimeSlot: nextHour(wanted) },
        })
      : done('The vehicle is available', { data: { slotAvailable: 1, AvailableTimeSlot: wanted } });
  },
};
