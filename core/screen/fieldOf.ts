import { type ActionName, actionNamedAfter } from './fieldReducer';
import { deriveStore, type ScreenStore, type ReadonlyStore } from './screenStore';

/**
 * Creates a store for a single field of a form's section. Components that several forms share, such as an address, read
 * and change their values through it, so they needn't know where each form keeps the values.
 */
export function fieldOf<State, Name extends keyof State & string>(
  section: ReadonlyStore<State> & {
    change: (action: { type: ActionName<NoInfer<Name>>; value: State[NoInfer<Name>] }) => void;
  },
  name: Name,
): ScreenStore<State[Name], State[Name]> {
  const field = deriveStore(section, state => state[name]);
  return {
    ...field,
    read: field.getState,
    change: value => section.change({ type: actionNamedAfter(name), value }),
  };
}
