import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { leadChanges } from '@/core/screen/leadChanges';
import { usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { useAppSelector } from '@/core/store/store';
import { syncOfflineEnquiries } from '@/features/enquiry/queue/syncOfflineEnquiries';
import { createDashboard, DAY_TOAST } from './createDashboard';

/**
 * Creates the home screen's state. Its data is loaded when the screen comes into view with a network connection. While
 * the screen is in view, the data is loaded again when the connection returns or the outlet changes.
 */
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
  /** The number of changes to leads at the time when the home screen was last loaded */
  const changesShown = useRef(0);

  function load() {
    changesShown.current = leadChanges.read();
    void dashboard.fetchInitialData();
  }

  const onShown = useEffectEvent(() => {
    load();
    void syncOfflineEnquiries();
  });
  // Send the requests before the screen is painted, so that they already run while it is painted.
  useLayoutEffect(() => {
    if (isFocused && isInternetAvailable) onShown();
  }, [isFocused, isInternetAvailable, currentOutlet]);

  useEffect(() => dashboard.stop, [dashboard]);

  // Dismiss the toast when the user leaves the screen, so that it doesn't stay over the next one.
  useEffect(() => () => toast.dismiss(DAY_TOAST), [isFocused]);

  // Reload the home screen when something is saved while the screen is in view. While offline enquiries are being sent,
  // wait for the last one, so that the screen is reloaded only once.
  const onSaved = useEffectEvent(() => {
    if (isFocused && isInternetAvailable && changesShown.current !== changeCount) load();
  });
  useEffect(() => {
    if (!isSending) onSaved();
  }, [isSending, changeCount]);

  return dashboard;
}
