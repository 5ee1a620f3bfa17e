import {
  asBit,
  asCount,
  asDay,
  asFlag,
  asId,
  asListOf,
  asNumber,
  asOneOf,
  asOneOrMore,
  asRecord,
  asText,
  type Read,
  type Reader,
} from '@/core/values/readers';

// Leads as the enquiry service sends them, and the parameters of its lists.

/**
 * The parameters for loading a list. All fields that have no name here are filters and sort orders, under their keys.
 */
export type ListPayload = {
  page?: number;
  /** Requests only the totals. */
  total_count_only?: 1;
  fromDate?: string;
  toDate?: string;
  search?: string;
  [filterOrSortKey: string]: string | number | boolean | readonly (string | number)[] | undefined;
};

export type LeadListPayload = ListPayload & {
  qualified?: readonly number[];
  removeDateRange?: boolean;
  owner_id?: readonly string[];
  lead_sub_source_id?: readonly string[];
  status?: readonly string[];
  not_status?: readonly string[];
};

/**
 * Reads one page of a list. `count` is the number of rows on all pages. Some services return it only with the first
 * page.
 */
export const asPageOf = <Row>(asRow: Reader<Row>) => asRecord({ data: asListOf(asRow) }, { count: asCount });

export const leadFields = {
  /** The enquiry's number that users see. Requests use `_id` instead. */
  enquiry_id: asText,
  first_name: asText,
  middle_name: asText,
  last_name: asText,
  Email: asText,
  Phone: asText,
  lead_status: asText,
  status: asText,
  status_reason: asText,
  duplicate: asBit,
  /** Only the number 1 marks an appointment. Anything else is a follow-up. */
  is_appointment: asOneOf(0, 1),
  lead_opened_by_assignee: asFlag,
  submitted_on: asDay,
  lead_source: asText,
  lead_mode: asText,
  utm_source: asText,
  model: asText,
  variant: asText,
  variant_code: asText,
  color: asText,
  color_code: asText,
  /** Planned follow-ups, the next one first. */
  email_reminder_date: asOneOrMore(asDay),
  next_followup_mode: asText,
  next_followup_stage: asText,
  followup_count: asCount,
  owner_id: asText,
  owner_name: asText,
  lead_score: asNumber,
  score_category: asText,
  score_category_label: asText,
};

export const asLead = asRecord({ _id: asId }, leadFields);
export type LeadListItem = Read<typeof asLead>;

/** The fields that the service sends for another lead of the same customer. */
export const duplicateLeadFields = {
  enquiry_id: asText,
  lead_status: asText,
  status: asText,
  outlet_id: asText,
  model: asText,
  submitted_on: asDay,
  owner_name: asText,
};
