import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { isFeatureDisabled } from '@/core/settings/featureGates';
import { trackAnswers } from '@/core/screen/lateAnswers';
import { setDisableFetchEnquiryList, setEnquiryDateRange, setEnquiryFilter } from '@/core/store/app';
import { type PickedDateRange } from '@/core/store/dateTimePicker';
import { store, useAppSelector } from '@/core/store/store';
import { useAfterPause } from '@/core/screen/useAfterPause';
import { useScreenState } from '@/core/screen/useScreenState';
import { whileBusy } from '@/core/screen/whileBusy';
import {
  buildFilterPayloadFromFilterDetails,
  type FilterGroup,
} from '@/features/leads/query/filterSelection';
import { type LeadSortKey } from '@/features/leads/query/sortOrders';
import { fetchFilterList } from '@/services/zep/filters';
import { getLeadList } from '@/services/zep/leads';
import { type LoadManner } from '@/widgets/list/pagedList';
import { usePagedList } from '@/widgets/list/usePagedList';
import { enquiryFilterGroups, enquiryFilterRequest } from './enquiryFilters';
import { generateEnquiryPayload, isOverdueOnly } from './enquiryListPayload';
import { enquiryListReducer, initialEnquiryList } from './enquiryListState';

const SEARCH_PAUSE_MS = 500;

const isOverdueLocked = () => isFeatureDisabled('ENQUIRY-LIST-FOR-DUE-FOLLOWUP');

/** The enquiry list and all that the user can do with it. `closeSheets` runs when the screen comes and when it goes. */
export function useEnquiryList(closeSheets: () => void) {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const currentOutlet = useAppSelector(state => state.auth.currentOutlet);
  const { state, change, read } = useScreenState(enquiryListReducer, initialEnquiryList);
  const list = usePagedList(getLeadList);
  const [track] = useState(trackAnswers);

  const makeBody = () =>
    generateEnquiryPayload({ ...read(), filter: store.getState().app.enquiryFilter }, isOverdueLocked());
  const loadList = (manner?: LoadManner) => list.loadList(makeBody(), manner);
  const searchSoon = useAfterPause(() => void loadList(), SEARCH_PAUSE_MS);

  async function loadFilterGroups() {
    const isWanted = track('filter groups');
    const result = await fetchFilterList(enquiryFilterRequest());
    if (result.error || !result.data || !isWanted()) return;
    const value = enquiryFilterGroups(result.data, store.getState().app.enquiryFilter);
    change({ type: 'FILTER_GROUPS', value });
  }

  function takeHandOff() {
    change({ type: 'HAND_OFF', value: store.getState().app.enquiryDateRange ?? {} });
    // Taken before anything is loaded: what is handed over meanwhile is for the next time.
    store.dispatch(setDisableFetchEnquiryList(true));
    store.dispatch(setEnquiryDateRange({}));
    void loadFilterGroups();
    void loadList();
  }

  const onComeOrGo = useEffectEvent(() => {
    closeSheets();
    if (!isFocused || !isInternetAvailable) return;
    if (store.getState().app.disableFetchEnquiryList) void list.reloadList(makeBody());
    else takeHandOff();
  });
  useEffect(() => onComeOrGo(), [isFocused, isInternetAvailable, currentOutlet]);

  /** The tab's own button hands over while the list is in view. */
  const isHandOffWaiting = useAppSelector(state => !state.app.disableFetchEnquiryList);
  const onHandOff = useEffectEvent(() => {
    const isTaken = store.getState().app.disableFetchEnquiryList;
    if (isFocused && isInternetAvailable && !isTaken) takeHandOff();
  });
  useEffect(() => {
    if (isHandOffWaiting) onHandOff();
  }, [isHandOffWaiting]);

  return {
    ...state,
    list,

    /** For the filter sheet, in case they couldn't be had with the list. */
    async renewFilterGroups() {
      if (read().areFilterGroupsOutdated) await whileBusy(loadFilterGroups);
    },

    reload: loadList,

    /** Continues what is shown, unless the overdue lock has come or gone since. */
    loadNextPage() {
      if (list.body && isOverdueOnly(list.body) !== isOverdueLocked()) return loadList('quietly');
      return list.loadNextPage();
    },

    changeSearch(text: string) {
      change({ type: 'SEARCH', value: text });
      searchSoon(text);
    },

    setDateRange({ startDate = new Date(), endDate = new Date() }: PickedDateRange) {
      change({ type: 'DATE_RANGE', value: { fromDate: startDate, toDate: endDate } });
      void loadList();
    },

    clearDateRange() {
      change({ type: 'DATE_RANGE', value: {} });
      void loadList();
    },

    applyFilter(groups: FilterGroup[]) {
      change({ type: 'APPLY_FILTER', value: groups });
      store.dispatch(setEnquiryFilter(buildFilterPayloadFromFilterDetails(groups)));
      void loadList();
    },

    clearFilter() {
      change({ type: 'CLEAR_FILTER' });
      store.dispatch(setEnquiryFilter({}));
      void loadList();
    },

    applySort(key: LeadSortKey) {
      change({ type: 'SORT_BY', value: key });
      void loadList();
    },
  };
}
