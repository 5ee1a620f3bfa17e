import { type ActionName, actionNamedAfter } from './fieldReducer';
import { deriveStore, type ScreenStore, type ReadonlyStore } from './screenStore';

/**
 * One field of a form's section as a state of its own. What several forms have, such as an address, reads and sets its
 * values through it, wherever a form keeps them.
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
