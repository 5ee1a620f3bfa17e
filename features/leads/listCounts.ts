import { type LeadListPayload, type ListPayload } from '@/services/zep/leadRecords';
import { getLeadList } from '@/services/zep/leads';
import { getPrebookingList } from '@/services/zep/prebookings';

/** Returns how many leads match, without loading the leads themselves. */
export const countLeads = (query: LeadListPayload) =>
  getLeadList({ total_count_only: 1, qualified: [1], ...query });

export const countPrebookings = (query: ListPayload) =>
  getPrebookingList({ total_count_only: 1, page: 1, ...query });
