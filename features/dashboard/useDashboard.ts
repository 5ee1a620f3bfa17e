import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { leadChanges } from '@/core/screen/leadChanges';
import { usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { useAppSelector } from '@/core/store/store';
import { syncOfflineEnquiries } from '@/features/enquiry/queue/syncOfflineEnquiries';
import { createDashboard, DAY_TOAST } from './createDashboard';

/** The home screen, loaded whenever it is shown with network, and anew for another outlet. */
export function useDashboard() {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const currentOutlet = useAppSelector(state => state.auth.currentOutlet);
  const isSending = useAppSelector(
    ({ localData: { localSavedEnquiry, syncingOfflineEnquiryStatus } }) =>
      localSavedEnquiry.length > 0 && syncingOfflineEnquiryStatus === 'syncing',
  );
  const changeCount = usePart(leadChanges, count => count);
  const [dashboard] = useState(createDashboard);
  /** The changes that the figures know of */
  const changesShown = useRef(0);

  function load() {
    changesShown.current = leadChanges.read();
    void dashboard.fetchInitialData();
  }

  const onShown = useEffectEvent(() => {
    load();
    void syncOfflineEnquiries();
  });
  // Asks before the screen is painted, so that the answers are on their way meanwhile.
  useLayoutEffect(() => {
    if (isFocused && isInternetAvailable) onShown();
  }, [isFocused, isInternetAvailable, currentOutlet]);

  // It doesn't go along to another page.
  useEffect(() => () => toast.dismiss(DAY_TOAST), [isFocused]);

  // What is saved while the screen is in view counts as well: once for all enquiries that were made without network.
  const onSaved = useEffectEvent(() => {
    if (isFocused && isInternetAvailable && changesShown.current !== changeCount) load();
  });
  useEffect(() => {
    if (!isSending) onSaved();
  }, [isSending, changeCount]);

  return dashboard;
}
