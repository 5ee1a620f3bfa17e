import { type FollowupHistoryRow } from '@/services/zep/followupPairing';
import { modes } from './leadMasters';
import { type Lead, setStatus } from './leads';
import { statuses } from './leadStatuses';

/** A completed follow-up with a customer. It also contains what was planned for the next one. */
export type Followup = FollowupHistoryRow & {
  _id: string;
  lead_id: string;
  created_at: string;
  [field: string]: unknown;
};

type FollowupDetails = FollowupHistoryRow & {
  created_at: string;
  followup_owner_name: string;
  /** The lead's status after this follow-up */
  status: string;
  /** Time of the next follow-up; "" if none is planned. */
  email_reminder_date: string;
  [field: string]: unknown;
};

const testDrive = '16637385418314';
const quotation = '1663738541833';
const showroomVisit = '1663738541834';

const milestones: [field: keyof Lead, isReached: (details: FollowupDetails) => boolean][] = [
  ['is_testdrive_done', details => details.current_followup_stage_id === testDrive],
  ['is_quotation_done', details => details.current_followup_stage_id === quotation],
  [
    'is_show_room_visit_done',
    details =>
      details.current_followup_mode_id === modes.showroom.id ||
      details.current_followup_stage_id === showroomVisit,
  ],
  ['is_home_visit_done', details => details.current_followup_mode_id === modes.home.id],
  ['is_in_progress_of_bank_application_done', details => details.status === statuses.atBank.id],
  ['is_bank_approved_done', details => details.status === statuses.bankApproved.id],
];

const fieldsOfLead: (keyof Lead & string)[] = [
  'current_followup_mode',
  'current_followup_mode_id',
  'current_followup_stage',
  'current_followup_stage_id',
  'next_followup_mode',
  'next_followup_mode_id',
  'next_followup_stage',
  'next_followup_stage_id',
  'likely_purchase_date',
  'status_reason',
  'status_reason_id',
  'financier_id',
  'financier_name',
];

/** The app sends this text in the fields that describe the next follow-up if none is planned. */
const nothingPlanned = '|||';

export function addFollowup(followups: Followup[], lead: Lead, details: FollowupDetails) {
  const fields = Object.fromEntries(
    Object.entries(details).map(([name, value]) => [name, value === nothingPlanned ? '' : value]),
  );
  setStatus(lead, details.status);
  followups.push({
    ...fields,
    _id: `followup${followups.length + 1}`,
    lead_id: lead._id,
    created_at: details.created_at,
    lead_status: lead.lead_status,
  });

  for (const name of fieldsOfLead) if (name in fields) Object.assign(lead, { [name]: fields[name] });
  for (const [name, isReached] of milestones) if (isReached(details)) Object.assign(lead, { [name]: 1 });
  lead.email_reminder_date = details.email_reminder_date ? [details.email_reminder_date] : [];
  lead.followup_count += 1;
  lead.last_followup_date = details.created_at;
  lead.last_followup_comment = details.comments;
  lead.first_followup_date_time ??= details.created_at;
  lead.first_contact_done = 1;
  lead.lead_opened_by_assignee = true;
}

export const followupsOf = (followups: Followup[], lead: Lead): Followup[] =>
  followups.filter(one => one.lead_id === lead._id).reverse();
