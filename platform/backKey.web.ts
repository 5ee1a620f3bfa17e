type BackButton = { listener: () => boolean; pathInView: () => string };

const backButtons: BackButton[] = [];
let isKept = false;

/**
 * Calls back when the browser's back button is used. By then the address is that of another page; an answer of true takes
 * it back, and the router hears nothing. When the app itself went back, the address is that of the page in view.
 */
export function onBackKey(listener: () => boolean, pathInView: () => string): () => void {
  const button = { listener, pathInView };
  backButtons.push(button);
  return () => void backButtons.splice(backButtons.indexOf(button), 1);
}

/** To be called before the router listens: browsers tell whoever came first. */
export function watchBackButton() {
  window.addEventListener('popstate', event => {
    const wasKept = isKept;
    const isInView = backButtons.some(({ pathInView }) => pathInView() === window.location.pathname);
    isKept = !isInView && backButtons.some(({ listener }) => listener());
    if (isKept) window.history.forward();
    if (isKept || (wasKept && isInView)) event.stopImmediatePropagation();
  });
}

/** The browser counts every visit to a tab as a page, so that the app must, too. */
export const tabHistory = 'fullHistory';

/** The Escape key closes what lies over a screen. Dialogs hear it by themselves, and are above all else. */
export function onCloseKey(listener: () => boolean) {
  function onKeyUp(event: KeyboardEvent) {
    if (event.key !== 'Escape' || document.querySelector('[role="dialog"]')) return;
    if (listener()) event.stopImmediatePropagation();
  }
  document.addEventListener('keyup', onKeyUp);
  return () => document.removeEventListener('keyup', onKeyUp);
}
