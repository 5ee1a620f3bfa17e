const isOnline = () => globalThis.navigator?.onLine !== false; // Node, which runs the tests, has no such sign

export const isNetworkAvailable = async (): Promise<boolean | null> => isOnline();

export function onReachability(listener: (isReachable: boolean) => void): () => void {
  const tell = () => listener(isOnline());
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}
