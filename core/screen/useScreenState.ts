import { useCallback, useRef, useState } from 'react';

/**
 * A reducer whose newest state can be read at once: a request that a change sets off, or one that had to wait, is made
 * from what the screen holds at that moment.
 */
export function useScreenState<State, Action>(
  reducer: (state: State, action: Action) => State,
  initialState: State,
) {
  const newest = useRef(initialState);
  const [state, draw] = useState(initialState);
  const change = useCallback(
    (action: Action) => {
      newest.current = reducer(newest.current, action);
      draw(newest.current);
    },
    [reducer],
  );
  const read = useCallback(() => newest.current, []);
  return { state, change, read };
}
