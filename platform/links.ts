import { openURL } from 'expo-linking';

/** Opens a URL in the app that handles it. Returns false if there is no such app. */
export async function openLink(url: string): Promise<boolean> {
  try {
    await openURL(url);
    return true;
  } catch {
    return false;
  }
}
