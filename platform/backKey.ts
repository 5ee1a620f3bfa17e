import { BackHandler } from 'react-native';

/**
 * Calls back when the system's back key or gesture is used. If the listener returns true, earlier listeners aren't
 * called and the screen stays open. Returns a function that removes the listener.
 */
export function onBackKey(listener: () => boolean): () => void {
  // Don't pass on the system's event: a listener such as a sheet's `dismiss` would take it for its own argument.
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener());
  return () => subscription.remove();
}

/** `watchBackButton` and `setPathInView` do nothing here, because only a browser's back button has to be watched. */
export const watchBackButton = () => undefined;
export const setPathInView = (_path: string) => undefined;

/**
 * Setting of the tab and drawer navigators: the back key returns to each visited tab once, the latest first, and then
 * leaves the app.
 */
export const tabHistory = 'history';

/** Calls back when the user wants to close a sheet that covers the screen. On a phone, the back key does that. */
export const onCloseKey = onBackKey;

/** Does nothing here, because a dialog's window handles the back key itself. */
export const onBackInWindow = (_close: () => void) => () => undefined;
