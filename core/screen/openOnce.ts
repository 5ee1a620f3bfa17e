import { type Href, router } from 'expo-router';

const PAUSE_MS = 1000;
let isOpening = false;

/** For whatever opens a screen on top of what is shown. A second tap right after the first would open it twice. */
export function once(open: () => void) {
  if (isOpening) return;
  isOpening = true;
  setTimeout(() => (isOpening = false), PAUSE_MS);
  open();
}

export const openOnce = (screen: Href) => once(() => router.push(screen));
