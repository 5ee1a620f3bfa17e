import { type LeadListPayload, type ListPayload } from '@/services/zep/leadRecords';
import { getLeadList } from '@/services/zep/leads';
import { getPrebookingList } from '@/services/zep/prebookings';

/** Lists that are asked how many rows they have, not for the rows. */
export const countLeads = (query: LeadListPayload) =>
  getLeadList({ total_count_only: 1, qualified: [1], ...query });

export const countPrebookings = (query: ListPayload) =>
  getPrebookingList({ total_count_only: 1, page: 1, ...query });
