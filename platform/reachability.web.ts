const isOnline = () => globalThis.navigator?.onLine !== false; // Node, which runs the tests, has no `onLine`

export const isNetworkAvailable = async (_address: () => string): Promise<boolean | null> => isOnline();

export function onReachability(_address: () => string, listener: (isReachable: boolean) => void): () => void {
  const tell = () => listener(isOnline());
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}
