import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback, useSyncExternalStore } from 'react';

/**
 * Tells whether the component's page is in view. Always true for components outside of the pages, such as dialogs of
 * the whole app.
 */
export function useIsPageInView(): boolean {
  const page = use(NavigationContext);
  const watch = useCallback(
    (onChange: () => void) => {
      const ends = [page?.addListener('focus', onChange), page?.addListener('blur', onChange)];
      return () => ends.forEach(end => end?.());
    },
    [page],
  );
  return useSyncExternalStore(watch, () => page?.isFocused() ?? true);
}
