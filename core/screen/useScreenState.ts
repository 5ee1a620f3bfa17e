import { useState } from 'react';
import { createScreenStore, usePart } from './screenStore';

const whole = <State>(state: State) => state;

/**
 * Returns a screen's state and re-renders the screen at every change. `state` is from the last render, so it is
 * outdated after a change or an `await`. Requests should use `read`, which returns the latest state.
 */
export function useScreenState<State, Action>(
  reducer: (state: State, action: Action) => State,
  initialState: State,
) {
  const [store] = useState(() => createScreenStore(reducer, initialState));
  return { state: usePart(store, whole<State>), change: store.change, read: store.read };
}
