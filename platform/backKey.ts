import { BackHandler } from 'react-native';

/**
 * Calls back when the system's back key or gesture is used. An answer of true keeps it from the listeners before, and
 * from leaving the screen. Returns what ends it.
 */
export function onBackKey(listener: () => boolean): () => void {
  // Without the system's event: a listener such as a sheet's `dismiss` would take it for an argument of its own.
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener());
  return () => subscription.remove();
}

/** Only a browser's back button has to be watched. */
export const watchBackButton = () => undefined;
export const setPathInView = (_path: string) => undefined;

/** Back leads to each tab once, the last one first, and then out of the app. */
export const tabHistory = 'history';

/** The back key also closes what lies over a screen. */
export const onCloseKey = onBackKey;

/** A window over the app hears the key by itself. */
export const onBackInWindow = (_close: () => void) => () => undefined;
