import { useState } from 'react';
import { createScreenStore, usePart } from './screenStore';

const whole = <State>(state: State) => state;

/**
 * A screen's state for screens that re-render as a whole. Requests should use `read`, which returns the latest state,
 * because `state` is from the last render: it lacks a change that was just made, and is outdated after a wait.
 */
export function useScreenState<State, Action>(
  reducer: (state: State, action: Action) => State,
  initialState: State,
) {
  const [store] = useState(() => createScreenStore(reducer, initialState));
  return { state: usePart(store, whole<State>), change: store.change, read: store.read };
}
