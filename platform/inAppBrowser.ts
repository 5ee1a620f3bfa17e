import * as WebBrowser from 'expo-web-browser';

/** Shows an external page over the app. */
export async function openInAppBrowser(url: string): Promise<void> {
  await WebBrowser.openBrowserAsync(url, {
    dismissButtonStyle: 'close',
    enableBarCollapsing: false,
    readerMode: false,
    showInRecents: true,
    showTitle: true,
  });
}
