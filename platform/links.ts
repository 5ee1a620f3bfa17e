import { openURL } from 'expo-linking';

/** Hands an address to the app that opens such addresses. False when there is none. */
export async function openLink(address: string): Promise<boolean> {
  try {
    await openURL(address);
    return true;
  } catch {
    return false;
  }
}
