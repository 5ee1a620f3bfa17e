const isOnline = () => globalThis.navigator?.onLine !== false; // Node, which runs the tests, has no `onLine`

export const isNetworkAvailable = async (_getUrl: () => string): Promise<boolean | null> => isOnline();

export function onReachability(_getUrl: () => string, listener: (isReachable: boolean) => void): () => void {
  const tell = () => listener(isOnline());
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}
