import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen on until the returned function is called. If the device refuses, the screen turns off as usual. */
export function keepScreenOn(tag: string): () => void {
  const isKept = activateKeepAwakeAsync(tag).then(
    () => true,
    () => false,
  );
  return () => void isKept.then(kept => (kept ? deactivateKeepAwake(tag) : undefined)).catch(() => {});
}
