import { formatDateTimeTimezone } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { leadListFields, searchField } from '@/features/leads/query/filterPayload';
import { type LeadQueryState } from '@/features/leads/query/leadQuery';
import { type LeadSortKey } from '@/features/leads/query/sortOrders';
import { type LeadListPayload } from '@/services/zep/leadRecords';

/**
 * Returns the request for the enquiry list, without the page number. While overdue follow-ups lock the list, it
 * contains only enquiries with an overdue follow-up.
 */
export const generateEnquiryPayload = (
  query: LeadQueryState<LeadSortKey>,
  isOverdueLocked: boolean,
): LeadListPayload =>
  isOverdueLocked
    ? {
        toDate: formatDateTimeTimezone(),
        followup_due_data: ['1'],
        status: [...Config.OPEN_LEAD_STATUS_LIST],
        ...searchField(query.search),
      }
    : leadListFields(query);
