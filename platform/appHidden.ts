import { AppState } from 'react-native';

/** Calls back whenever the user leaves the app, because the system may then end it without notice. */
export function onAppHidden(callback: () => void) {
  AppState.addEventListener('change', state => {
    if (state !== 'active') callback();
  });
}
