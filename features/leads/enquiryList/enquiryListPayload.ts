import { Config } from '@/core/settings/config';
import { formatDateTimeTimezone } from '@/core/dates/dates';
import { type ListFilter } from '@/core/store/app';
import { leadFilterFields } from '@/features/leads/query/filterPayload';
import { sortOrders } from '@/features/leads/query/sortOrders';
import { type LeadListPayload } from '@/services/zep/leadRecords';
import { type EnquiryListState } from './enquiryListState';

type EnquiryListQuery = Pick<EnquiryListState, 'search' | 'sortBy' | 'dateRange'> & { filter?: ListFilter };

/** What the list is asked for, without the page. */
export function generateEnquiryPayload(
  { search, sortBy, dateRange, filter = {} }: EnquiryListQuery,
  isOverdueLocked: boolean,
): LeadListPayload {
  const searched = search.trim() ? { search } : {};
  if (isOverdueLocked) {
    return {
      toDate: formatDateTimeTimezone(),
      followup_due_data: ['1'],
      status: [...Config.OPEN_LEAD_STATUS_LIST],
      ...searched,
    };
  }
  return {
    qualified: [1],
    ...leadFilterFields(filter),
    removeDateRange: true,
    ...dateRange,
    ...searched,
    ...sortOrders[sortBy],
  };
}

/** Only lists that the lock has narrowed to overdue leads do without this field. */
export const isOverdueOnly = (payload: LeadListPayload) => !payload.qualified;
