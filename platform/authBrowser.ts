import * as Linking from 'expo-linking';
import * as WebBrowser from 'expo-web-browser';

/**
 * Returns the URL that the identity provider opens when the user has finished on its pages. On a phone, it is the URL
 * that is registered with the provider.
 */
export const redirectUrlFor = (registered: string) => registered;

/** Shows a sign-in page and resolves once the user is back in the app. The result arrives as an incoming link. */
export async function openSignInPage(url: string, redirectUrl: string): Promise<void> {
  await WebBrowser.openAuthSessionAsync(url, redirectUrl, { showTitle: false });
}

export async function openPasswordPage(url: string, toolbarColor: string): Promise<void> {
  await WebBrowser.openBrowserAsync(url, {
    presentationStyle: WebBrowser.WebBrowserPresentationStyle.PAGE_SHEET,
    enableBarCollapsing: true,
    showTitle: false,
    toolbarColor,
  });
}

/** Calls back for each link that opens the app while it is running. Returns a function that removes the listener. */
export function onIncomingLink(listener: (link: { url: string }) => void): () => void {
  const subscription = Linking.addEventListener('url', listener);
  return () => subscription.remove();
}
