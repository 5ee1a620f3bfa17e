import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useStaysMounted } from '@/core/screen/useStaysMounted';
import { useWayOut } from './useWayOut';

/**
 * Marks the form as finished, so that it is reset if it is opened again. Then runs the navigation step `way`, like the
 * function that `useWayOut` returns.
 */
export type Leave = (way: () => void) => void;

const never = () => false;

/**
 * Resets a form after it was sent. Pages in the drawer stay mounted, so the form would otherwise show the last
 * customer's data when it is opened for the next one. Use `visit` as the form's `key`: it changes when the page is
 * shown again after a call of `leave`, or when `isForAnother` returns true, because the page was opened for another
 * record. `isForAnother` must be a stable function.
 */
export function useFreshForm(isForAnother = never): { visit: number; leave: Leave } {
  const [visit, setVisit] = useState(0);
  const isOver = useRef(false);
  const staysMounted = useStaysMounted();
  const wayOut = useWayOut();

  useFocusEffect(
    useCallback(() => {
      if (!isForAnother() && !isOver.current) return;
      isOver.current = false;
      setVisit(last => last + 1);
    }, [isForAnother]),
  );

  const leave = useCallback<Leave>(
    way => {
      isOver.current = staysMounted; // in a stack, the form closes instead of being reset
      wayOut(way);
    },
    [staysMounted, wayOut],
  );
  return { visit, leave };
}
