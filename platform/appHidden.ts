import { AppState } from 'react-native';

/** Calls back whenever the user leaves the app: it may be ended without further notice. */
export function onAppHidden(callback: () => void) {
  AppState.addEventListener('change', state => {
    if (state !== 'active') callback();
  });
}
