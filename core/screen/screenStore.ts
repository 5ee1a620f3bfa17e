import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';

/** A state that can be read and subscribed to, but not changed. */
export type ReadonlyStore<State> = Pick<StoreApi<State>, 'getState' | 'getInitialState' | 'subscribe'>;

/**
 * A screen's state. Call `read` to get the latest state, for example for a request. Components subscribe to the parts
 * that they show.
 */
export type ScreenStore<State, Action> = ReadonlyStore<State> & {
  read: () => State;
  change: (action: Action) => void;
};

/**
 * The state of a form's section. Its fields call `change` with what the user enters. `write` sets values from
 * elsewhere, such as a loaded record.
 */
export type Section<State, Action> = ScreenStore<State, Action> & {
  /** Sets fields without the side effects on other fields that `change` has. */
  write: (fields: Partial<State>) => void;
};

/**
 * Creates a screen's state with its reducer. The store object stays the same, so a context can pass it to all fields
 * without re-rendering them.
 */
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

/** Creates the state of a form's section. Its reducer is usually a `fieldReducer`. */
export function createSection<State extends object, Action>(
  reducer: (state: State, action: Action) => State,
  initialState: State,
): Section<State, Action> {
  type Next = (state: State) => State;
  const { change, ...store } = createScreenStore((state: State, next: Next) => next(state), initialState);
  return {
    ...store,
    change: action => change(state => reducer(state, action)),
    write: fields => change(state => ({ ...state, ...fields })),
  };
}

/** A reducer that merges the changes into the state. */
export const mergeState = <State>(state: State, changes: Partial<State>): State => ({ ...state, ...changes });

/**
 * Returns a part of a screen's state. The component re-renders only when this part changes. `part` must return a value
 * that the state holds: a newly created object would differ each time and cause endless re-renders. For a new list of
 * texts, wrap `part` in `useShallow`.
 */
export const usePart = <State, Part>(store: ReadonlyStore<State>, part: (state: State) => Part): Part =>
  useStore(store, part);

/**
 * Creates a store for a part of a screen's state, such as one row of several. Fields can then subscribe to this part.
 */
export const deriveStore = <State, Part>(
  store: ReadonlyStore<State>,
  part: (state: State) => Part,
): ReadonlyStore<Part> => ({
  getState: () => part(store.getState()),
  getInitialState: () => part(store.getInitialState()),
  subscribe: watcher => store.subscribe((now, before) => watcher(part(now), part(before))),
});
