import { useCallback, useEffect, useRef } from 'react';
import { useSteadyAction } from './useSteadyAction';

/** Runs `action` with the last text once typing has paused. */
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
