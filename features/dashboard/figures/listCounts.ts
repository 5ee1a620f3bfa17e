import { type ServiceResult } from '@/services/serviceResult';
import { type LeadListPayload, type ListPayload } from '@/services/zep/leadRecords';
import { getLeadList } from '@/services/zep/leads';
import { getPrebookingList } from '@/services/zep/prebookings';

/** How many rows a list has: 0 when it can't be told, nothing when sign-out took the question back. */
const countOf = (result: ServiceResult<{ count?: number }>) =>
  result.error ? 0 : result.data && (result.data.count ?? 0);

export const countLeads = async (query: LeadListPayload) =>
  countOf(await getLeadList({ total_count_only: 1, qualified: [1], ...query }));

export const countPrebookings = async (query: ListPayload) =>
  countOf(await getPrebookingList({ total_count_only: 1, page: 1, ...query }));
