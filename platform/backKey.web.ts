declare global {
  // eslint-disable-next-line @typescript-eslint/consistent-type-definitions -- only an interface can be added to
  interface Window {
    /** Not in all browsers. */
    navigation?: { canGoBack: boolean };
  }
}

type Listener = () => boolean;

const listeners: Listener[] = [];
let pathInView = '';
/** The page stays: its address is on its way back. */
let isKept = false;

/**
 * Calls back when the browser's back button is used. By then the address is that of another page; an answer of true takes
 * it back, and the router hears nothing.
 */
export function onBackKey(listener: Listener): () => void {
  staveOffLeaving();
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

/**
 * From the first page Back leaves the app without a question. That page is therefore there twice, as soon as something
 * wants to hear the button.
 */
function staveOffLeaving() {
  if (isKept || window.navigation?.canGoBack !== false) return;
  const { state } = window.history;
  window.history.replaceState({ ...state, isWayOut: true }, '');
  window.history.pushState(state, '');
}

/** To be called before the router listens: browsers tell whoever came first. */
export function watchBackButton() {
  window.addEventListener('popstate', event => {
    const wasKept = isKept;
    const isWayOut = Boolean(event.state?.isWayOut);
    // When the app itself went back, the address is that of the page in view.
    const isInView = !isWayOut && pathInView === window.location.pathname;
    isKept = !isInView; // already for what a listener opens
    isKept &&= listeners.toReversed().some(listener => listener());
    if (isKept) window.history.forward();
    else if (isWayOut) window.history.back();
    if (isKept || isWayOut || (wasKept && isInView)) event.stopImmediatePropagation();
  });
}

/** Told of each page that comes into view. */
export function setPathInView(path: string) {
  pathInView = path;
}

/** The browser counts every visit to a tab as a page, so that the app must, too. */
export const tabHistory = 'fullHistory';

/** The back button and the Escape key close what lies over a screen. Dialogs hear that key by themselves, and are above all else. */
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

/** For a window over the app, which hears the Escape key by itself. The page beneath stays, whether or not it closes. */
export const onBackInWindow = (close: () => void) =>
  onBackKey(() => {
    close();
    return true;
  });
