import { useSyncExternalStore } from 'react';
import i18n from './i18n';

let updates = 0;
i18n.store.on('added', () => {
  updates += 1;
});

function subscribe(listener: () => void) {
  i18n.store.on('added', listener);
  return () => i18n.store.off('added', listener);
}

/**
 * Re-renders the component when texts are loaded, because on a slow network the remote texts may arrive after the
 * screen. Returns how often texts have been loaded.
 */
export const useTexts = () => useSyncExternalStore(subscribe, () => updates);
