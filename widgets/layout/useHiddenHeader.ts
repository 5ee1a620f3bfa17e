import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

/**
 * Hides the header of the page while a form has taken the page's place, and brings it back however that form closes. In
 * the drawer's frame there is none.
 */
export function useHiddenHeader() {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (navigation.getState()?.type !== 'stack') return;
    navigation.setOptions({ headerShown: false });
    return () => navigation.setOptions({ headerShown: true });
  }, [navigation]);
}
