export const isInternetReachable = async (): Promise<boolean | null> =>
  globalThis.navigator?.onLine !== false; // Node, which runs the tests, has no such sign
