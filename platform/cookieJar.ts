import * as ReactNative from 'react-native';

type NetworkModule = { clearCookies(done: (changed: boolean) => void): void };

// React Native exports its network module, but its types leave it out.
const { Networking } = ReactNative as unknown as { Networking: NetworkModule };

// While the system's web view is missing or being updated, there is no cookie jar, and the call never gets a response.
const LIMIT_MS = 1000;

/** Deletes the cookies that all requests and web views share. */
export async function clearCookies(): Promise<void> {
  await new Promise<unknown>(done => {
    Networking.clearCookies(done);
    setTimeout(done, LIMIT_MS);
  });
}
