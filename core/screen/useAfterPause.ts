import { useCallback, useEffect, useRef } from 'react';
import { useSteadyAction } from './useSteadyAction';

/** Returns a function that runs `action` with the latest text once the user stops typing. */
export function useAfterPause(action: ((text: string) => void) | undefined, pauseMs: number) {
  const run = useSteadyAction(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (text: string) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => run(text), pauseMs);
    },
    [run, pauseMs],
  );
}
