declare global {
  // eslint-disable-next-line @typescript-eslint/consistent-type-definitions -- only an interface can be added to
  interface Window {
    /** Some browsers don't have this object. */
    navigation?: { canGoBack: boolean };
  }
}

type Listener = () => boolean;

const listeners: Listener[] = [];
let pathInView = '';
/**
 * True after a listener has prevented going back. The browser's URL is then restored, which triggers another "popstate"
 * event. The router must not receive that event.
 */
let isKept = false;

/**
 * Calls back when the browser's back button is used. The browser's URL is then already that of the previous page. If
 * the listener returns true, the current page stays open: its URL is restored, and the router doesn't notice anything.
 */
export function onBackKey(listener: Listener): () => void {
  staveOffLeaving();
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

/**
 * Keeps the back button from leaving the app while a listener wants to handle it. If the current page is the first one
 * in the browser's history, it is added a second time, so that the button stays within the app.
 */
function staveOffLeaving() {
  if (isKept || window.navigation?.canGoBack !== false) return;
  const { state } = window.history;
  window.history.replaceState({ ...state, isWayOut: true }, '');
  window.history.pushState(state, '');
}

/**
 * Starts to watch the back button. Must be called before the router adds its own listener: browsers call listeners in
 * the order in which they were added, and this one must be able to stop the event.
 */
export function watchBackButton() {
  window.addEventListener('popstate', event => {
    const wasKept = isKept;
    const isWayOut = Boolean(event.state?.isWayOut);
    // If the app itself went back, the page for this URL is already shown, so no listener may prevent going back.
    const isInView = !isWayOut && pathInView === window.location.pathname;
    isKept = !isInView; // set before the listeners run, because they may call `onBackKey`, which checks it
    isKept &&= listeners.toReversed().some(listener => listener());
    if (isKept) window.history.forward();
    else if (isWayOut) window.history.back();
    if (isKept || isWayOut || (wasKept && isInView)) event.stopImmediatePropagation();
  });
}

/**
 * Must be called with the path of each page that is shown. `watchBackButton` compares this path with the URL to tell
 * whether the app or the user went back.
 */
export function setPathInView(path: string) {
  pathInView = path;
}

/**
 * Setting of the tab and drawer navigators: the back button returns to each visit of a tab, because the browser counts
 * every visit as a page.
 */
export const tabHistory = 'fullHistory';

/**
 * Calls back when the user wants to close a sheet that covers the screen, with the back button or the Escape key. While
 * a dialog is open, the Escape key closes only the dialog.
 */
export function onCloseKey(listener: Listener) {
  function onKeyUp(event: KeyboardEvent) {
    if (event.key !== 'Escape' || document.querySelector('[role="dialog"]')) return;
    if (listener()) event.stopImmediatePropagation();
  }
  document.addEventListener('keyup', onKeyUp);
  const stopWatchingButton = onBackKey(listener);
  return () => {
    document.removeEventListener('keyup', onKeyUp);
    stopWatchingButton();
  };
}

/**
 * Lets the back button close a dialog, because dialogs themselves handle only the Escape key. The page beneath the
 * dialog stays open, even if the dialog refuses to close.
 */
export const onBackInWindow = (close: () => void) =>
  onBackKey(() => {
    close();
    return true;
  });
