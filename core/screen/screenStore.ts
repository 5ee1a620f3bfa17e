import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';

/** A state that others may read and follow, but not change. */
export type Watched<State> = Pick<StoreApi<State>, 'getState' | 'getInitialState' | 'subscribe'>;

/** What a screen holds. Requests read the newest state; fields watch their own part of it. */
export type ScreenStore<State, Action> = Watched<State> & {
  read: () => State;
  change: (action: Action) => void;
};

/** A screen's state with its reducer. It never changes itself, so a context can hand it to every field. */
export function createScreenStore<State, Action>(
  reducer: (state: State, action: Action) => State,
  initialState: State,
): ScreenStore<State, Action> {
  const { getState, getInitialState, subscribe, setState } = createStore<State>()(() => initialState);
  return {
    getState,
    getInitialState,
    subscribe,
    read: getState,
    change: action => setState(reducer(getState(), action), true),
  };
}

/** The reducer of a state that simply takes over what is changed. */
export const takeOver = <State>(state: State, changes: Partial<State>): State => ({ ...state, ...changes });

/**
 * A part of a screen's state; whoever uses it draws only when that part changes.
 * It must be a value that the state holds: one made on the spot is another each time, and would draw without end.
 */
export const usePart = <State, Part>(store: Watched<State>, part: (state: State) => Part): Part =>
  useStore(store, part);

/** A part of a screen's state as a state of its own: one row of several, say, whose fields then watch it like any. */
export const partOf = <State, Part>(store: Watched<State>, part: (state: State) => Part): Watched<Part> => ({
  getState: () => part(store.getState()),
  getInitialState: () => part(store.getInitialState()),
  subscribe: watcher => store.subscribe((now, before) => watcher(part(now), part(before))),
});
