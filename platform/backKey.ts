import { BackHandler } from 'react-native';

/**
 * Calls back when the system's back key or gesture is used. If the listener returns true, earlier listeners aren't
 * called and the screen stays open. Returns a function that removes the listener.
 */
export function onBackKey(listener: () => boolean): () => void {
  // Call the listener without the system's event. A function such as a sheet's `dismiss` would mistake it for an
  // argument of its own.
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener());
  return () => subscription.remove();
}

/** `watchBackButton` and `setPathInView` do nothing here, because only a browser's back button has to be watched. */
export const watchBackButton = () => undefined;
export const setPathInView = (_path: string) => undefined;

/**
 * Setting of the tab and drawer navigators: the back key returns to the tabs that were visited before, the latest first
 * and each only once, and then leaves the app.
 */
export const tabHistory = 'history';

/** Calls back when the user wants to close a sheet that covers the screen. On a phone, the back key does that. */
export const onCloseKey = onBackKey;

/** Does nothing on a phone, because the system already lets the back key close a dialog. */
export const onBackInWindow = (_close: () => void) => () => undefined;
