import { dayjs, formatDateTimeTimezone } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { type LeadListSource } from '@/features/leads/query/leadQuery';
import { t } from '@/i18n/i18n';
import { type ListPayload } from '@/services/zep/leadRecords';
import { getPotentialLeads, type PotentialLeadRecord } from '@/services/zep/potentialLeads';

/**
 * Returns the statuses by which potential leads can be filtered, one at a time. The chosen status is stored in
 * `sortBy`, where other lists store their sort order.
 */
export const potentialLeadStatuses = () => [
  { key: 'Active', label: t('potentialLeads.actions.open') },
  { key: 'Converted', label: t('potentialLeads.actions.converted') },
  { key: Config.LOST_ID, label: t('potentialLeads.actions.lost') },
];

/** Returns the default date range. It is calculated each time, because a list may stay open overnight. */
export const lastDays = () => ({
  fromDate: formatDateTimeTimezone(dayjs().subtract(30, 'day')),
  toDate: formatDateTimeTimezone(),
});

export const potentialLeadSource: LeadListSource<ListPayload, PotentialLeadRecord, string> = {
  fetchPage: getPotentialLeads,
  makeBody: ({ filter, dateRange = lastDays(), search, sortBy }) => ({
    ...filter,
    ...dateRange,
    ...(search && { search }),
    lead_status: [sortBy],
    removeDateRange: true,
  }),
  sortBy: 'Active',
  filterRequest: () => ({ key: ['owner_id'] }),
  quietly: ['DATE_RANGE'],
};
