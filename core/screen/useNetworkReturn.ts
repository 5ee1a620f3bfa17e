import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '@/core/store/store';

/**
 * Calls `onReturn` when the network returns while the page is in view. A hidden page needs no call, because it loads
 * what is missing when it is next opened.
 */
export function useNetworkReturn(onReturn: () => unknown): void {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const wasOnline = useRef(isInternetAvailable);
  const act = useEffectEvent(() => {
    if (isFocused) onReturn();
  });
  useEffect(() => {
    if (isInternetAvailable && !wasOnline.current) act();
    wasOnline.current = isInternetAvailable;
  }, [isInternetAvailable]);
}
