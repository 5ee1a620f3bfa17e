import { getUserDesignation } from '@/core/people/people';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type ListFilter } from '@/core/store/app';
import { filterDetailsStructuringData, generateFilterData } from '@/features/leads/query/filterGroups';
import { type FilterListRequest, type FilterListResult } from '@/services/zep/filters';

const unused = [
  'sort_by',
  'prebooking_status',
  'outlet_id',
  'is_qualified',
  'notification_filters',
  'booking_status',
];

/** Owner groups by designation that would offer nobody else. */
const hiddenOwners: Partial<Record<string, string[]>> = {
  TL: ['team_leader_owner_id'],
  SE: ['team_leader_owner_id', 'owner_id'],
};

export const enquiryFilterRequest = (): FilterListRequest => ({
  not_key: [
    ...unused,
    ...getValueFromGrowthBook('ENQUIRY_FILTER_REMOVE'),
    ...(hiddenOwners[getUserDesignation()] ?? []),
  ],
});

/** Other screens may hand over these filters, which the service doesn't offer. Nor does it translate their names. */
const handedOver = {
  unProcessLead: 'Un Processed Leads',
  followup_due_data: 'Followup Due',
  is_quotation_done: 'Quotation',
  is_home_visit_done: 'Home Visit',
};

export function enquiryFilterGroups(
  { filterData, teamLeaderMembers }: FilterListResult,
  enquiryFilter: ListFilter = {},
) {
  const added = Object.entries(handedOver)
    .filter(([key]) => key in enquiryFilter)
    .map(([key, name]) => generateFilterData(key, name));
  const { formattedReponse } = filterDetailsStructuringData({
    filterResponse: [...filterData, ...added],
    teamLeaderDetails: teamLeaderMembers,
    defualtFilter: enquiryFilter,
  });
  return { filterTemplate: formattedReponse.initialData, filterGroups: formattedReponse.newData };
}
