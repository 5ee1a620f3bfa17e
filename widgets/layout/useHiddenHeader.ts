import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

/**
 * Hides the page's header while a form covers the page, and shows the header again however the form is closed. Pages in
 * the drawer have no header that could be hidden.
 */
export function useHiddenHeader() {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (navigation.getState()?.type !== 'stack') return;
    navigation.setOptions({ headerShown: false });
    return () => navigation.setOptions({ headerShown: true });
  }, [navigation]);
}
