export function onAppHidden(callback: () => void) {
  globalThis.document?.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') callback();
  });
}
