declare global {
  // eslint-disable-next-line @typescript-eslint/consistent-type-definitions -- only an interface can be added to
  interface Window {
    /** Missing in some browsers */
    navigation?: { canGoBack: boolean };
  }
}

type Listener = () => boolean;

const listeners: Listener[] = [];
let pathInView = '';
/** True while the browser restores the URL of a page that has stayed open although the back button was used. */
let isKept = false;

/**
 * Calls back when the browser's back button is used. The URL is then already that of another page. If the listener
 * returns true, the URL is restored and the router doesn't notice.
 */
export function onBackKey(listener: Listener): () => void {
  staveOffLeaving();
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

/**
 * On the first page, the back button would leave the app without asking. As soon as there is a listener, the page is
 * therefore added to the browser's history a second time.
 */
function staveOffLeaving() {
  if (isKept || window.navigation?.canGoBack !== false) return;
  const { state } = window.history;
  window.history.replaceState({ ...state, isWayOut: true }, '');
  window.history.pushState(state, '');
}

/**
 * Starts to watch the back button. Must be called before the router listens, because browsers call the first listener
 * first.
 */
export function watchBackButton() {
  window.addEventListener('popstate', event => {
    const wasKept = isKept;
    const isWayOut = Boolean(event.state?.isWayOut);
    // If the app itself went back, the URL is that of the page in view.
    const isInView = !isWayOut && pathInView === window.location.pathname;
    isKept = !isInView; // set before the listeners run, because they may open something that listens, too
    isKept &&= listeners.toReversed().some(listener => listener());
    if (isKept) window.history.forward();
    else if (isWayOut) window.history.back();
    if (isKept || isWayOut || (wasKept && isInView)) event.stopImmediatePropagation();
  });
}

/** Must be called with the path of each page that comes into view. */
export function setPathInView(path: string) {
  pathInView = path;
}

/**
 * Setting of the tab and drawer navigators: the back button returns to each visit of a tab, because the browser counts
 * every visit as a page.
 */
export const tabHistory = 'fullHistory';

/**
 * Calls back when the back button or the Escape key is used to close a sheet that covers the screen. Dialogs are above
 * everything else and handle the Escape key themselves.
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
 * Lets the back button close a dialog's window, which handles only the Escape key itself. The page beneath stays open,
 * even if the window doesn't close.
 */
export const onBackInWindow = (close: () => void) =>
  onBackKey(() => {
    close();
    return true;
  });
