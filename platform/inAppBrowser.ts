import * as WebBrowser from 'expo-web-browser';

/** Shows an external page over the app. */
export async function openInAppBrowser(address: string): Promise<void> {
  await WebBrowser.openBrowserAsync(address, {
    dismissButtonStyle: 'close',
    enableBarCollapsing: false,
    readerMode: false,
    showInRecents: true,
    showTitle: true,
  });
}
