// A browser can't open this app through its own URL scheme, as a phone does after the sign-in. The sign-in page is
// therefore opened in a pop-up and returns to a URL of this website. The app waits until the pop-up shows this URL, and
// handles it like an incoming link.

const RETURN_PATH = '/signed-in';
const LOOK_EVERY_MS = 150;

type LinkListener = (link: { url: string }) => void;

const listeners = new Set<LinkListener>();

export const redirectUrlFor = (_registered: string) => window.location.origin + RETURN_PATH;

/**
 * Returns the pop-up's current URL, or undefined while the pop-up shows another website, because browsers hide the URLs
 * of other websites.
 */
function readUrl(page: Window): string | undefined {
  try {
    return page.location.href;
  } catch {
    return undefined;
  }
}

function openAndWatch(url: string): Promise<void> {
  const page = window.open(url, '_blank', 'popup,width=480,height=680');
  if (!page) return Promise.reject(new Error('The browser blocked the sign-in page. Please allow pop-ups.'));
  return new Promise(resolve => {
    const timer = setInterval(() => {
      const current = readUrl(page);
      const isAnswered = current?.startsWith(window.location.origin + RETURN_PATH) ?? false;
      if (!isAnswered && !page.closed) return;
      clearInterval(timer);
      page.close();
      if (current && isAnswered) listeners.forEach(listener => listener({ url: current }));
      resolve();
    }, LOOK_EVERY_MS);
  });
}

export const openSignInPage = (url: string, _redirectUrl: string) => openAndWatch(url);

export const openPasswordPage = (url: string, _toolbarColor: string) => openAndWatch(url);

export function onIncomingLink(listener: LinkListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
