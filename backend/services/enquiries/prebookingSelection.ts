import { type Fields, texts } from '@/backend/http/fields';
import { leadsSeenBy } from '@/backend/records/leads';
import {
  bookingStatuses,
  prebookingStatuses,
  type StatusKey,
  statuses,
} from '@/backend/records/leadStatuses';
import { type Prebooking } from '@/backend/records/prebookings';
import { type ListRules, newestFirst, type RowFilter, select } from '@/backend/services/listQuery';
import { type ZepCall } from '@/backend/services/zep';

const among =
  (field: keyof Prebooking): RowFilter<Prebooking> =>
  (prebooking, ids) =>
    ids.includes(String(prebooking[field]));

const isAboutFollowups = (query: Fields) => 'prebooking_followup' in query || 'followup_due_data' in query;

const rules: ListRules<Prebooking> = {
  filters: {
    status: among('status'),
    owner_id: among('owner_id'),
    model_code: among('model_code'),
    prebooking_followup: prebooking => !!prebooking.email_reminder_date,
    followup_due_data: prebooking => !!prebooking.email_reminder_date,
    ignore_enquiry_status: (prebooking, ids) => !ids.includes(prebooking.status),
  },
  orders: {
    submitted_on: newestFirst(prebooking => prebooking.submitted_on),
    enquiry_submitted_on: newestFirst(prebooking => prebooking.lead_submitted_on),
    booking_submitted_on: newestFirst(prebooking => prebooking.booking_submitted_on),
  },
  searched: prebooking => [
    prebooking.first_name,
    prebooking.middle_name,
    prebooking.last_name,
    prebooking.phone,
    prebooking.email,
    prebooking.prebooking_id,
    prebooking.lead_enquiry_id,
  ],
  day: (prebooking, query) =>
    ((isAboutFollowups(query) ? prebooking.email_reminder_date : prebooking.submitted_on) ?? '').slice(0, 10),
  others: ['is_booking_screen', 'is_prebooking_screen', 'qualified', 'removeDateRange'],
};

const isOn = (screen: StatusKey[], prebooking: Prebooking) =>
  screen.some(key => statuses[key].id === prebooking.status);

export function selectPrebookings({ records, outlet, person }: ZepCall, query: Fields): Prebooking[] {
  const leads = new Set(leadsSeenBy(records, outlet, person).map(lead => lead._id));
  const seen = records.prebookings.filter(
    prebooking =>
      leads.has(prebooking.lead_id) &&
      (query.is_booking_screen !== true || isOn(bookingStatuses, prebooking)) &&
      (query.is_prebooking_screen !== true || isOn(prebookingStatuses, prebooking)),
  );
  // The request contains chosen team leaders and chosen executives in separate fields. Both are owners of pre-bookings.
  const { team_leader_owner_id: _, ...others } = query;
  const owner_id = [...texts(query, 'team_leader_owner_id'), ...texts(query, 'owner_id')];
  return select(seen, { ...others, owner_id }, rules);
}
