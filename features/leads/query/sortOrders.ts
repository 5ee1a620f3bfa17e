import { type LeadListPayload } from '@/services/zep/leadRecords';

/** The ways to sort a list of leads, each with its field in the request. */
export const sortOrders = {
  ENQUIRY: { sorting_by_created_date: 1 },
  ENQUIRY_OLDEST: { sorting_by_created_date: -1 },
  STATUS: { sorting_by_lead_status: 1 },
  FOLLOWUP: { sorting_by_followup_date: 1 },
  NO_OF_FOLLOWUPS: { sorting_by_followup_count: 1 },
  LEAD_SCORE: { sorting_by_lead_category: 1 },
} as const satisfies Record<string, LeadListPayload>;

export type LeadSortKey = keyof typeof sortOrders;
