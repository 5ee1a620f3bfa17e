/** A browser's back button moves through its history; there is no key. */
export const onBackKey = (_listener: () => boolean) => () => {};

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
