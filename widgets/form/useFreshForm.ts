import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useWayOut } from './useWayOut';

/** Ends the form and goes the given way, unless the user has left it meanwhile. */
export type Leave = (way: () => void) => void;

const never = () => false;

/**
 * The drawer's frame keeps its pages, so a form that has been sent would show the last customer's data to the next one.
 * `visit` is another once the page shows again after `leave`, or for something else, as the stable `isForAnother` says.
 */
export function useFreshForm(isForAnother = never): { visit: number; leave: Leave } {
  const [visit, setVisit] = useState(0);
  const isOver = useRef(false);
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
      isOver.current = true;
      wayOut(way);
    },
    [wayOut],
  );
  return { visit, leave };
}
