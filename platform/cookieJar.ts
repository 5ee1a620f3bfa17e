import * as ReactNative from 'react-native';

type NetworkModule = { clearCookies(done: (changed: boolean) => void): void };

// React Native exports its network module, but its types leave it out.
const { Networking } = ReactNative as unknown as { Networking: NetworkModule };

/** Empties the cookie jar that all requests and web views share. */
export async function clearCookies(): Promise<void> {
  await new Promise(done => Networking.clearCookies(done));
}
