import { useIsFocused } from 'expo-router';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useAppSelector } from '@/core/store/store';
import { syncOfflineEnquiries } from '@/features/enquiry/queue/syncOfflineEnquiries';
import { createDashboard } from './createDashboard';

/** The home screen, loaded whenever it is shown with network, and anew for another outlet. */
export function useDashboard() {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const currentOutlet = useAppSelector(state => state.auth.currentOutlet);
  const [dashboard] = useState(createDashboard);

  const onShown = useEffectEvent(() => {
    void dashboard.fetchInitialData();
    void syncOfflineEnquiries();
  });
  // Asks before the screen is painted, so that the answers are on their way meanwhile.
  useLayoutEffect(() => {
    if (isFocused && isInternetAvailable) onShown();
  }, [isFocused, isInternetAvailable, currentOutlet]);

  return dashboard;
}
