import { splitOwnerAndOutletId } from '@/core/ownerIds';
import { isTeamLead } from '@/core/people';
import { type OptionItem } from '@/core/selection';
import { type DuplicateLead } from '@/core/store/app';
import { store } from '@/core/store/store';
import { getMembersBasedOnTeams } from '@/services/masters/people';
import { type ServiceResult } from '@/services/serviceResult';
import { given, givenOrEmpty, read } from '@/services/shapes/requests';
import { bodyData, quietIfAny, quietOr, toasting, wholeBody } from '@/services/shapes/zepShapes';
import {
  type DuplicatesAcrossOutlets,
  type EnquiryRecord,
  type FilterListGroup,
  type FilterListRequest,
  type LeadListAnswer,
  type LeadListPayload,
  type LeadStatusCount,
  type ListAnswer,
  type ListPayload,
  type PotentialLeadRecord,
  type PrebookingRecord,
} from './leadRecords';

// Counts

export const fetchFollowupDueCount = toasting(
  read('ZEP_ENQUIRIES', 'FOLLOWUP_DUE_VS_DONE_COUNT', givenOrEmpty<ListPayload>),
  bodyData<{ followup_due_count?: number }>,
);
export const fetchFollowupDoneCount = toasting(
  read('ZEP_FOLLOWUP', 'FOLLOW_UP_DONE_COUNT', givenOrEmpty<ListPayload>),
  bodyData<{ followup_done_count?: number }>,
);
export const fetchPrebookingFollowupDoneCount = toasting(
  read('ZEP_ENQUIRIES', 'PREBOOKING_FOLLOW_UP_DONE_COUNT', givenOrEmpty<ListPayload>),
  bodyData<{ followup_done_count?: number }>,
);
export const getLeadStatusCounts = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_STATUS_COUNT', given<{ fromDate: string; toDate: string }>),
  bodyData<LeadStatusCount[]>,
);
export const getPendingPrebookingCount = toasting(
  read('ZEP_ENQUIRIES', 'PENDING_PREBOOKING_COUNT', given<ListPayload>),
  bodyData<unknown>,
);

// Lists

export const getLeadList = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_LIST', given<LeadListPayload>),
  wholeBody<LeadListAnswer>,
);
export const getPrebookingList = toasting(
  read('ZEP_ENQUIRIES', 'PREBOOKING_LIST', given<ListPayload>),
  wholeBody<ListAnswer<PrebookingRecord>>,
);
export const getPotentialLeads = toasting(
  read('ZEP_ENQUIRIES', 'POTENTIAL_LEAD_LIST', given<ListPayload>),
  wholeBody<ListAnswer<PotentialLeadRecord>>,
);
export const fetchDuplicateLeadsAcrossOutlets = quietIfAny(
  read('ZEP_ENQUIRIES', 'GET_DUPLICATE_LEADS', given<ListPayload>),
  wholeBody<DuplicatesAcrossOutlets>,
);

// One record

export const fetchEnquiryDetails = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_DETAILS', (id: string, clientSource?: string) =>
    clientSource ? { id, clientSource } : { id },
  ),
  wholeBody<{ data?: EnquiryRecord }>,
);
export const fetchDuplicateLeadDetails = toasting(
  read(
    'ZEP_ENQUIRIES',
    'GET_DUPLICATE_LEAD_HISTORY',
    ({
      id,
      phone,
      email,
      outlet_id,
    }: {
      id: string;
      phone?: string;
      email?: string;
      outlet_id?: string;
    }) => ({
      id,
      phone,
      email,
      outlet_id,
    }),
  ),
  wholeBody<ListAnswer<DuplicateLead>>,
);
export const fetchPrebookingDetails = quietOr(
  read('ZEP_ENQUIRIES', 'GET_PRE_BOOKING_DETAILS', (id: string) => ({ id })),
  bodyData<PrebookingRecord>,
  'Error in Fetching GET_PRE_BOOKING_DETAILS API',
);

// Filters of the list screens

export type FilterListResult = {
  filterData: FilterListGroup[];
  /** The signed-in team leader's people, under their owner ids. Empty for everyone else. */
  teamLeaderMembers: OptionItem[];
};

const fetchFilterGroups = toasting(
  read('ZEP_ENQUIRIES', 'GET_FILTER_LIST', given<FilterListRequest>),
  bodyData<FilterListGroup[]>,
);

function fetchOwnTeam(): Promise<OptionItem[]> {
  const { userId } = store.getState().auth.userDetails;
  return getMembersBasedOnTeams(splitOwnerAndOutletId(userId, 'USERNAME'));
}

export async function fetchFilterList(
  request: FilterListRequest,
): Promise<ServiceResult<FilterListResult, string | undefined>> {
  const [groups, teamLeaderMembers] = await Promise.all([
    fetchFilterGroups(request),
    isTeamLead() ? fetchOwnTeam() : [],
  ]);
  if (!groups.error) {
    return groups.data
      ? { error: false, data: { filterData: groups.data, teamLeaderMembers } }
      : { error: false };
  }
  // Without a word from the server the list screens keep their filters and say nothing.
  if (groups.data instanceof Error) return { error: true, message: undefined, data: groups.data };
  return { error: true, message: groups.message, data: [groups.data, teamLeaderMembers] };
}
