import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';
import { lateSaves } from '@/core/screen/lateSaves';

/**
 * Returns a function that runs a navigation step only if the user is still on this page. Otherwise the step would take
 * them away from the page that they have opened since. Use it to open a page, such as the map or a preview. To
 * close a form that was saved, use `useWayOut`: it closes the form when the user returns.
 */
export function useWhileHere() {
  const isHere = useRef(false);
  useFocusEffect(
    useCallback(() => {
      isHere.current = true;
      return () => {
        isHere.current = false;
      };
    }, []),
  );
  return useCallback((leave: () => void) => {
    if (isHere.current) leave();
    else lateSaves.change();
  }, []);
}
