import { type LeadListPayload } from '@/services/zep/leadRecords';

/** What a lead list can be sorted by, and the request's field for it. */
export const sortOrders = {
  ENQUIRY: { sorting_by_created_date: 1 },
  ENQUIRY_OLDEST: { sorting_by_created_date: -1 },
  STATUS: { sorting_by_lead_status: 1 },
  FOLLOWUP: { sorting_by_followup_date: 1 },
  NO_OF_FOLLOWUPS: { sorting_by_followup_count: 1 },
  LEAD_SCORE: { sorting_by_lead_category: 1 },
} as const satisfies Record<string, LeadListPayload>;

export type LeadSortKey = keyof typeof sortOrders;
