import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { leadChanges } from '@/core/screen/leadChanges';
import { usePart } from '@/core/screen/screenStore';
import {
  type ListDateRange,
  type ListFilter,
  setDisableFetchPrebookingList,
  setPrebookingDateRange,
  setPrebookingFilter,
} from '@/core/store/app';
import { store, useAppSelector } from '@/core/store/store';
import { useLeadQuery } from '@/features/leads/query/useLeadQuery';
import { isForOtherList, type PrebookingScreen, prebookingSource } from './prebookingSource';

/**
 * The list of pre-bookings, or that of bookings. Both stay open and are handed their filters in the same place: each
 * keeps its own, and loads again only when there is a reason.
 */
export function usePrebookingList(screen: PrebookingScreen) {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const currentOutlet = useAppSelector(state => state.auth.currentOutlet);
  const isHandOffWaiting = useAppSelector(state => !state.app.disableFetchPrebookingList);
  const changeCount = usePart(leadChanges, count => count);
  const [source] = useState(() => prebookingSource(screen));
  const query = useLeadQuery(source);
  /** What the rows answer */
  const loaded = useRef({ outletId: '', changes: 0 });

  function open(filter: ListFilter, range: ListDateRange) {
    loaded.current = { outletId: currentOutlet?._id ?? '', changes: leadChanges.read() };
    query.takeHandOff(filter, range);
    void query.loadAsOffered();
  }

  async function renew() {
    const changes = leadChanges.read();
    if (await query.renew()) loaded.current.changes = changes;
  }

  const load = useEffectEvent(() => {
    if (!isFocused || !isInternetAvailable) return;
    const app = store.getState().app;
    const { disableFetchPrebookingList: isHandOffTaken, prebookingFilter, prebookingDateRange } = app;
    const { filter, dateRange } = query.state.read();
    if (!isHandOffTaken) {
      // Taken before anything is loaded: what is handed over meanwhile is for the next time.
      store.dispatch(setDisableFetchPrebookingList(true));
      store.dispatch(setPrebookingDateRange({}));
      open(prebookingFilter ?? {}, prebookingDateRange ?? {});
    } else if (loaded.current.outletId !== currentOutlet?._id) open(filter, dateRange ?? {});
    else if (loaded.current.changes !== leadChanges.read()) void renew();
  });
  useEffect(() => load(), [isFocused, isInternetAvailable, currentOutlet, changeCount]);

  /** The tab's own button hands over while the list is in view. What is meant for the other list waits for that one. */
  const onHandOff = useEffectEvent(() => {
    const { disableFetchPrebookingList: isHandOffTaken, prebookingFilter } = store.getState().app;
    if (!isHandOffTaken && !isForOtherList(screen, prebookingFilter ?? {})) load();
  });
  useEffect(() => {
    if (isHandOffWaiting) onHandOff();
  }, [isHandOffWaiting]);

  /** After a switch of outlets the list in view is handed what is kept there. */
  const filter = usePart(query.state, state => state.filter);
  useEffect(() => {
    const isHandOffTaken = store.getState().app.disableFetchPrebookingList;
    if (isFocused && isHandOffTaken) store.dispatch(setPrebookingFilter(filter));
  }, [isFocused, filter]);

  return query;
}
