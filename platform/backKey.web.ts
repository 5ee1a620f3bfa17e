type Listener = () => boolean;

const listeners: Listener[] = [];
let pathInView = '';
let isKept = false;

/**
 * Calls back when the browser's back button is used. By then the address is that of another page; an answer of true takes
 * it back, and the router hears nothing.
 */
export function onBackKey(listener: Listener): () => void {
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

/** To be called before the router listens: browsers tell whoever came first. */
export function watchBackButton() {
  window.addEventListener('popstate', event => {
    const wasKept = isKept;
    // When the app itself went back, the address is that of the page in view.
    const isInView = pathInView === window.location.pathname;
    isKept = !isInView && listeners.toReversed().some(listener => listener());
    if (isKept) window.history.forward();
    if (isKept || (wasKept && isInView)) event.stopImmediatePropagation();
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
