import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Returns a function that stays the same for the component's whole life and runs the latest `action`. Otherwise, each
 * render of a form would pass new functions to all its fields and re-render them.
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
