import { useSafeAreaInsets } from 'react-native-safe-area-context';

const SMALLEST_TOP = 20;

/** Returns the safe area, with some room at the top even if the device reports none. */
export function useCustomInsets() {
  const insets = useSafeAreaInsets();
  return { ...insets, top: insets.top > 0 ? insets.top : SMALLEST_TOP };
}
