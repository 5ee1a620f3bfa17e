import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

/**
 * Hides the page's header while a form covers the page. The header returns when the form is closed, in whatever way.
 * Only pages in a stack have this header; pages in the drawer stay unchanged.
 */
export function useHiddenHeader() {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (navigation.getState()?.type !== 'stack') return;
    navigation.setOptions({ headerShown: false });
    return () => navigation.setOptions({ headerShown: true });
  }, [navigation]);
}
