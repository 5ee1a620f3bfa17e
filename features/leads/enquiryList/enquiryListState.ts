import { formatDateTimeTimezone } from '@/core/dates/dates';
import { type ListDateRange } from '@/core/store/app';
import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { type LeadSortKey } from '@/features/leads/query/sortOrders';

export type EnquiryListState = {
  search: string;
  sortBy: LeadSortKey;
  /** Days "YYYY-MM-DD" */
  dateRange: { fromDate?: string; toDate?: string };
  /** The groups of the filter sheet without a selection, and with the one in force. */
  filterTemplate: FilterGroup[];
  filterGroups: FilterGroup[];
  /** Those above are of an earlier hand-off, and maybe of another outlet. */
  areFilterGroupsOutdated: boolean;
};

export const initialEnquiryList: EnquiryListState = {
  search: '',
  sortBy: 'ENQUIRY',
  dateRange: {},
  filterTemplate: [],
  filterGroups: [],
  areFilterGroupsOutdated: true,
};

type EnquiryListAction =
  | { type: 'SEARCH'; value: string }
  | { type: 'SORT_BY'; value: LeadSortKey }
  | { type: 'DATE_RANGE'; value: ListDateRange }
  | { type: 'FILTER_GROUPS'; value: Pick<EnquiryListState, 'filterTemplate' | 'filterGroups'> }
  | { type: 'APPLY_FILTER'; value: FilterGroup[] }
  | { type: 'CLEAR_FILTER' }
  /** Another screen sends the user here, with or without a range of its own. */
  | { type: 'HAND_OFF'; value: ListDateRange };

export function enquiryListReducer(state: EnquiryListState, action: EnquiryListAction): EnquiryListState {
  switch (action.type) {
    case 'SEARCH':
      return { ...state, search: action.value };
    case 'SORT_BY':
      return { ...state, sortBy: action.value };
    case 'DATE_RANGE':
      return { ...state, dateRange: asDays(action.value) };
    case 'FILTER_GROUPS':
      return { ...state, ...action.value, areFilterGroupsOutdated: false };
    case 'APPLY_FILTER':
      return { ...state, filterGroups: action.value };
    case 'CLEAR_FILTER':
      // A copy: the sheet takes over only groups that it hasn't been given before.
      return { ...state, filterGroups: [...state.filterTemplate] };
    case 'HAND_OFF':
      return {
        ...state,
        sortBy: initialEnquiryList.sortBy,
        dateRange: asDays(action.value),
        areFilterGroupsOutdated: true,
      };
  }
}

const asDays = ({ fromDate, toDate }: ListDateRange) => ({
  fromDate: fromDate && formatDateTimeTimezone(fromDate),
  toDate: toDate && formatDateTimeTimezone(toDate),
});
