import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the page that holds the component is in view. What stands over all pages always is. */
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
