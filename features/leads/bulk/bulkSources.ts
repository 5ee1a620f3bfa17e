import { getUserDesignation } from '@/core/people/people';
import { Config } from '@/core/settings/config';
import { setEnquiryFilter } from '@/core/store/app';
import { store } from '@/core/store/store';
import { leadListFields } from '@/features/leads/query/filterPayload';
import { type LeadListSource } from '@/features/leads/query/leadQuery';
import { type LeadSortKey } from '@/features/leads/query/sortOrders';
import { type LeadListItem, type LeadListPayload } from '@/services/zep/leadRecords';
import { getLeadList } from '@/services/zep/leads';

export type BulkSource = LeadListSource<LeadListPayload, LeadListItem, LeadSortKey>;

/** The settings in which the lists for changing many leads at once differ from each other. */
type Difference = {
  statuses: LeadListPayload;
  filterKeys: string[];
  /** Designations of users who can also filter by team leader */
  leadersFor: string[];
  /**
   * Whether the list belongs to the second version of its page. Second versions ignore blanks around the search text,
   * and share their filter with the enquiry tab.
   */
  isSecondVersion: boolean;
  searchPauseMs?: number;
  quietly?: BulkSource['quietly'];
  isSorted: boolean;
};

const manager = Config.SHOW_ROOM_MANAGER_DESIGNATION_CODE;
const managers = [manager, Config.GENERAL_MANAGER_DESIGNATION_CODE];

const secondVersion = {
  isSecondVersion: true,
  searchPauseMs: 400,
  quietly: ['SEARCH', 'DATE_RANGE'],
  leadersFor: managers,
  isSorted: true,
} as const;

const openLeads = {
  statuses: { not_status: [Config.LOST_ID, Config.DROPPED_STATUS_ID] },
  filterKeys: ['owner_id', 'model_code'],
};

const requestedLosses = {
  statuses: { status: [Config.REQ_LOST_ID] },
  filterKeys: ['owner_id'],
};

const differences = {
  ASSIGNMENT: {
    ...openLeads,
    isSecondVersion: false,
    quietly: ['DATE_RANGE'],
    leadersFor: managers,
    isSorted: true,
  },
  ASSIGNMENT_V2: { ...openLeads, ...secondVersion },
  LOSSES: {
    ...requestedLosses,
    isSecondVersion: false,
    searchPauseMs: 500,
    leadersFor: [manager],
    isSorted: false,
  },
  LOSSES_V2: { ...requestedLosses, ...secondVersion },
} satisfies Record<string, Difference>;

export type BulkListName = keyof typeof differences;

/**
 * Returns the requests and settings of a list in which many leads are changed at once, to assign them or to approve
 * that they are lost.
 */
export function bulkSource(name: BulkListName): BulkSource {
  const difference: Difference = differences[name];
  const { statuses, filterKeys, leadersFor, isSecondVersion } = difference;
  const leaderKeys = leadersFor.includes(getUserDesignation()) ? ['team_leader_owner_id'] : [];
  const keys = [...filterKeys, ...leaderKeys];
  return {
    fetchPage: getLeadList,
    makeBody(query) {
      const search = isSecondVersion ? query.search.trim() : query.search;
      const { sorting_by_created_date, ...fields } = leadListFields({ ...query, search });
      return { ...fields, ...(difference.isSorted && { sorting_by_created_date }), ...statuses };
    },
    sortBy: 'ENQUIRY',
    // Takes over only those parts of the enquiry tab's filter that this list's own filter can show.
    firstFilter: () =>
      Object.fromEntries(
        Object.entries(store.getState().app.enquiryFilter ?? {}).filter(([key]) => keys.includes(key)),
      ),
    keepFilter: isSecondVersion ? filter => store.dispatch(setEnquiryFilter(filter)) : undefined,
    filterRequest: () => ({ key: keys }),
    searchPauseMs: difference.searchPauseMs,
    quietly: difference.quietly,
  };
}
