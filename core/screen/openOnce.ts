import { type Href, router, useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';
import { isSamePage } from './activeRoute';

const PAUSE_MS = 1000;
let latest: { what: string; hasCome: boolean } | undefined;

/**
 * Calls `open`, which opens a screen, but ignores the second of two quick taps. Otherwise the screen would open twice.
 * The second tap may be handled only after the screen has opened. It is then recognised by `what`, which identifies the
 * screen.
 */
export function once(what: string, open: () => void) {
  if (latest && (!latest.hasCome || latest.what === what)) return;
  const opening = { what, hasCome: false };
  latest = opening;
  setTimeout(() => {
    if (latest === opening) latest = undefined;
  }, PAUSE_MS);
  open();
}

export const openOnce = (screen: Href) => once(JSON.stringify(screen), () => router.push(screen));

/**
 * Tells `once` when a screen has opened or closed. Otherwise, `once` would ignore a quick tap that opens another screen
 * from the new one or, after going back, the same screen again.
 */
export function useScreenChanges() {
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    let shown = navigation.getRootState();
    let openedFrom: typeof shown | undefined;
    return navigation.addListener('state', () => {
      const before = shown;
      shown = navigation.getRootState();
      if (!latest) return;
      if (!latest.hasCome) openedFrom = before;
      else if (openedFrom && isSamePage(shown, openedFrom)) latest = undefined;
      if (latest) latest.hasCome = true;
    });
  }, [navigation]);
}
