import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';

/** A state that others may read and follow, but not change. */
export type ReadonlyStore<State> = Pick<StoreApi<State>, 'getState' | 'getInitialState' | 'subscribe'>;

/** What a screen holds. Requests read the newest state; fields watch their own part of it. */
export type ScreenStore<State, Action> = ReadonlyStore<State> & {
  read: () => State;
  change: (action: Action) => void;
};

/** What a form's section holds. Its fields report what the user changes; `write` takes over what else is known. */
export type Section<State, Action> = ScreenStore<State, Action> & {
  /** As they are: nothing follows from them, as it does from a change. */
  write: (fields: Partial<State>) => void;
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

/** The same for a form's section, whose reducer is mostly a `fieldReducer`. */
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

/** The reducer of a state that simply takes over what is changed. */
export const mergeState = <State>(state: State, changes: Partial<State>): State => ({ ...state, ...changes });

/**
 * A part of a screen's state; whoever uses it draws only when that part changes.
 * It must be a value that the state holds: one made on the spot is another each time, and would draw without end.
 */
export const usePart = <State, Part>(store: ReadonlyStore<State>, part: (state: State) => Part): Part =>
  useStore(store, part);

/** A part of a screen's state as a state of its own: one row of several, say, whose fields then watch it like any. */
export const deriveStore = <State, Part>(
  store: ReadonlyStore<State>,
  part: (state: State) => Part,
): ReadonlyStore<Part> => ({
  getState: () => part(store.getState()),
  getInitialState: () => part(store.getInitialState()),
  subscribe: watcher => store.subscribe((now, before) => watcher(part(now), part(before))),
});
