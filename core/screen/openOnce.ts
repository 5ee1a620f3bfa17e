import { type Href, router, useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';
import { isSamePage } from './activeRoute';

const PAUSE_MS = 1000;
let latest: { what: string; hasCome: boolean } | undefined;

/**
 * For whatever opens a screen on top of what is shown. A second tap on the same screen would open one more; it can
 * also be heard late, when the first one's screen has come already, and then names the same thing again.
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

/** Notices when another screen has come: from there the next one opens at once. Back again, the same one does, too. */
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
