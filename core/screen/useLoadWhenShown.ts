import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '@/core/store/store';

/** Loads a record each time its screen shows, since it may have been changed elsewhere. Without network it waits for that. */
export function useLoadWhenShown(load: () => unknown) {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const isDue = useRef(false);
  const onShown = useEffectEvent(() => void load());
  useEffect(() => {
    isDue.current = isFocused;
  }, [isFocused]);
  useEffect(() => {
    if (!isDue.current || !isInternetAvailable) return;
    isDue.current = false;
    onShown();
  }, [isFocused, isInternetAvailable]);
}
