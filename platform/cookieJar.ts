import * as ReactNative from 'react-native';

type NetworkModule = { clearCookies(done: (changed: boolean) => void): void };

// React Native exports its network module, but its types don't contain it.
const { Networking } = ReactNative as unknown as { Networking: NetworkModule };

// Maximum time to wait for the cookies to be deleted. While the system's web view is missing or being updated, React
// Native never calls back.
const LIMIT_MS = 1000;

/** Deletes the cookies that all requests and web views share. */
export async function clearCookies(): Promise<void> {
  await new Promise<unknown>(done => {
    Networking.clearCookies(done);
    setTimeout(done, LIMIT_MS);
  });
}
