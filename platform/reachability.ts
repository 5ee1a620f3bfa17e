import { addEventListener, fetch } from '@react-native-community/netinfo';

/** Whether the internet can be reached now; null while the system doesn't know. */
export const isNetworkAvailable = async (): Promise<boolean | null> => (await fetch()).isInternetReachable;

/** Calls back now and after each change. Returns what ends it. */
export const onReachability = (listener: (isReachable: boolean | null) => void): (() => void) =>
  addEventListener(state => listener(state.isInternetReachable));
