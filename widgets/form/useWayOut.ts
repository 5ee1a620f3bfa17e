import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';
import { forgetFaults } from './passes';

/**
 * Ties a form to its screen. What it gives runs a step that leads away from the form, unless the user has left
 * meanwhile: they would be taken back a second page. What the form lacked is forgotten with it.
 */
export function useWayOut() {
  const isHere = useRef(false);
  useFocusEffect(
    useCallback(() => {
      isHere.current = true;
      return () => {
        isHere.current = false;
        forgetFaults();
      };
    }, []),
  );
  return useCallback((leave: () => void) => {
    if (isHere.current) leave();
  }, []);
}
