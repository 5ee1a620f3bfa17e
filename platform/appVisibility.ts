import { AppState } from 'react-native';

/** Calls back whenever the user leaves the app or returns to it. Returns a function that stops the calls. */
export function onAppVisibility(callback: (isVisible: boolean) => void): () => void {
  const listener = AppState.addEventListener('change', state => callback(state === 'active'));
  return () => listener.remove();
}
