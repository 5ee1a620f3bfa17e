import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen on until the function that it gives is called. A device may refuse: the screen then goes off as usual. */
export function keepScreenOn(tag: string): () => void {
  const isKept = activateKeepAwakeAsync(tag).then(
    () => true,
    () => false,
  );
  return () => void isKept.then(kept => (kept ? deactivateKeepAwake(tag) : undefined)).catch(() => {});
}
