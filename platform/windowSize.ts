/**
 * The size of the app's window, also of what lies under the system's bars. React Native's own `useWindowDimensions`
 * leaves them out on some phones.
 */
export { useSafeAreaFrame as useWindowSize } from 'react-native-safe-area-context';
