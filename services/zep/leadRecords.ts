// Leads as the enquiry service sends them, and what its lists are asked.

/** What the list requests take: ids by filter key, besides the fields named here. */
export type ListPayload = {
  page?: number;
  /** Asks for the totals alone. */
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

export type ListAnswer<Row> = {
  data?: Row[];
  count?: number;
};

export type LeadListAnswer = ListAnswer<LeadListItem> & {
  totalLeadCount?: number;
};

export type LeadListItem = {
  _id: string;
  /** The number that users see. */
  enquiry_id?: string;
  first_name?: string;
  middle_name?: string;
  last_name?: string;
  Email?: string;
  Phone?: string;
  lead_status?: string;
  status?: string;
  status_reason?: string;
  duplicate?: number;
  is_appointment?: number;
  lead_opened_by_assignee?: boolean;
  submitted_on?: string;
  lead_source?: string;
  lead_mode?: string;
  utm_source?: string;
  model?: string;
  variant?: string;
  variant_code?: string;
  color?: string;
  color_code?: string;
  /** Planned follow-ups, the next one first. */
  email_reminder_date?: string[];
  next_followup_mode?: string;
  next_followup_stage?: string;
  followup_count?: number;
  owner_id?: string;
  owner_name?: string;
  lead_score?: number | null;
  score_category?: string;
  score_category_label?: string;
};

/** The back end names the count as it likes. */
export type LeadStatusCount = {
  _id: { status: string };
  [count: string]: unknown;
};
