import { useCallback, useEffect, useRef } from 'react';
import { useSteadyAction } from '@/widgets/inputs/steadyProps';

/** Hands the search text to the list's owner once typing has paused. */
export function useCallerSearch(onSearchApiCall: ((text: string) => void) | undefined, pause: number) {
  const search = useSteadyAction(onSearchApiCall);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (text: string) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => search(text), pause);
    },
    [search, pause],
  );
}
