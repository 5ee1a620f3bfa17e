import { fetch } from '@react-native-community/netinfo';

/** Whether the internet can be reached now; null while the system doesn't know. */
export const isInternetReachable = async (): Promise<boolean | null> => (await fetch()).isInternetReachable;
