import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';

/** Two taps on one spot lie less apart, and nobody reads faster. */
export const SECOND_TAP_MS = 500;

const IsTooNew = createContext(false);

/** Whether the button has only just come into view. */
export const useIsTooNew = () => useContext(IsTooNew);

function useIsNew(shown: SecondTapGuardProps['shown']): boolean {
  const [state, setState] = useState({ shown, isNew: true });
  if (state.shown !== shown) setState({ shown, isNew: true });
  useEffect(() => {
    const timer = setTimeout(() => setState({ shown, isNew: false }), SECOND_TAP_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return state.isNew;
}

type SecondTapGuardProps = {
  /** What is in view, by its name or number. */
  shown: string | number | boolean;
  /** Off where nothing was tapped in the same place before. */
  isOn?: boolean;
  children: ReactNode;
};

/**
 * What has just come into view takes no tap on its buttons: the second of two quick taps would answer what nobody has
 * seen. For whatever takes the place of something else, such as the steps of a wizard.
 */
export function SecondTapGuard({ shown, isOn = true, children }: SecondTapGuardProps) {
  const isNew = useIsNew(shown);
  return <IsTooNew value={isOn && isNew}>{children}</IsTooNew>;
}
