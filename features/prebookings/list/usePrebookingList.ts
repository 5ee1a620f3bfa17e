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
 * Loads the list of pre-bookings or the list of bookings. Both lists stay open, and receive their filters through the
 * same fields of the store. Each list keeps its own filter, and is reloaded only after a new filter, a switch of
 * outlets or a change of the data.
 */
export function usePrebookingList(screen: PrebookingScreen) {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const currentOutlet = useAppSelector(state => state.auth.currentOutlet);
  const isHandOffWaiting = useAppSelector(state => !state.app.disableFetchPrebookingList);
  const changeCount = usePart(leadChanges, count => count);
  const [source] = useState(() => prebookingSource(screen));
  const query = useLeadQuery(source);
  /** The outlet, and the number of data changes so far, at the time when the rows were loaded */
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
      // Mark the filter as taken before loading anything, so that another filter that arrives in the meantime isn't
      // lost.
      store.dispatch(setDisableFetchPrebookingList(true));
      store.dispatch(setPrebookingDateRange({}));
      open(prebookingFilter ?? {}, prebookingDateRange ?? {});
    } else if (loaded.current.outletId !== currentOutlet?._id) open(filter, dateRange ?? {});
    else if (loaded.current.changes !== leadChanges.read()) void renew();
  });
  useEffect(() => load(), [isFocused, isInternetAvailable, currentOutlet, changeCount]);

  /**
   * Loads the list when a filter arrives while the list is visible, because the button of the list's own tab sends one.
   * A filter for the other list stays in the store until that list opens.
   */
  const onHandOff = useEffectEvent(() => {
    const { disableFetchPrebookingList: isHandOffTaken, prebookingFilter } = store.getState().app;
    if (!isHandOffTaken && !isForOtherList(screen, prebookingFilter ?? {})) load();
  });
  useEffect(() => {
    if (isHandOffWaiting) onHandOff();
  }, [isHandOffWaiting]);

  /**
   * Keep the filter of the visible list in the store, because the list reads it from the store after a switch of
   * outlets.
   */
  const filter = usePart(query.state, state => state.filter);
  useEffect(() => {
    const isHandOffTaken = store.getState().app.disableFetchPrebookingList;
    if (isFocused && isHandOffTaken) store.dispatch(setPrebookingFilter(filter));
  }, [isFocused, filter]);

  return query;
}
