import { useSafeAreaInsets } from 'react-native-safe-area-context';

const SMALLEST_TOP = 20;

/** The safe area, with room at the top also where the device reports none. */
export function useCustomInsets() {
  const insets = useSafeAreaInsets();
  return { ...insets, top: insets.top > 0 ? insets.top : SMALLEST_TOP };
}
