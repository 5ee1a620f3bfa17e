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

/** On a slow network the operator's texts may come when a screen is there already: it is then drawn once more. */
export const useTexts = () => void useSyncExternalStore(subscribe, () => updates);
