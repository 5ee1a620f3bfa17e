/**
 * Returns the size of the app's window, including the area under the system's bars. React Native's own
 * `useWindowDimensions` leaves this area out on some phones.
 */
export { useSafeAreaFrame as useWindowSize } from 'react-native-safe-area-context';
