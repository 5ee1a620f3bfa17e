/**
 * Returns the size of the app's window, including the area under the status and navigation bars, which
 * `useWindowDimensions` leaves out on some phones.
 */
export { useSafeAreaFrame as useWindowSize } from 'react-native-safe-area-context';
