import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';
import { lateSaves } from '@/core/screen/lateSaves';

/**
 * What it gives runs a step that leads to another page, unless the user has left this one meanwhile: they would be taken
 * away a second time. For a part of a form, which may go while the form stays.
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
