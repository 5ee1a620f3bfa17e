import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';
import { lateSaves } from '@/core/screen/lateSaves';

/**
 * Returns a function that runs a navigation step only if the user is still on this page. Otherwise the step would take
 * them away from the page that they have opened since. Use it in a part of a form that may disappear while the form
 * stays open. There, `useWayOut` would dismiss the form's error message too early.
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
