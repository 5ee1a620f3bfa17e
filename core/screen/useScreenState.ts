import { useState } from 'react';
import { createScreenStore, usePart } from './screenStore';

const whole = <State>(state: State) => state;

/**
 * A screen's state for screens that draw as a whole: a request that a change sets off, or one that had to wait, is made
 * from what `read` gives at that moment.
 */
export function useScreenState<State, Action>(
  reducer: (state: State, action: Action) => State,
  initialState: State,
) {
  const [store] = useState(() => createScreenStore(reducer, initialState));
  return { state: usePart(store, whole<State>), change: store.change, read: store.read };
}
