export function onAppVisibility(callback: (isVisible: boolean) => void): () => void {
  const report = () => callback(document.visibilityState === 'visible');
  globalThis.document?.addEventListener('visibilitychange', report);
  return () => globalThis.document?.removeEventListener('visibilitychange', report);
}
