import { type Href, router } from 'expo-router';

const PAUSE_MS = 1000;
let isOpening = false;

/** Opens a screen on top of what is shown. A second tap right after the first would open it twice. */
export function openOnce(screen: Href) {
  if (isOpening) return;
  isOpening = true;
  setTimeout(() => (isOpening = false), PAUSE_MS);
  router.push(screen);
}
