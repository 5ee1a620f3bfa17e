import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * A function that stays the same for the component's whole life and runs the newest `action`.
 * A form that redraws hands new functions to all its fields; those must not make the fields draw.
 */
export function useSteadyAction<Args extends unknown[]>(
  action: ((...args: Args) => void) | undefined,
): (...args: Args) => void {
  const newest = useRef(action);
  useInsertionEffect(() => {
    newest.current = action;
  });
  return useCallback((...args: Args) => newest.current?.(...args), []);
}
