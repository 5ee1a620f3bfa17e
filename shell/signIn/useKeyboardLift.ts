import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const timing = { duration: 200 };

/** A style that moves a form up a little while the keyboard is shown. */
export function useKeyboardLift() {
  const offset = useSharedValue(0);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      offset.value = withTiming(-endCoordinates.height / 4, timing);
    });
    const hidden = Keyboard.addListener('keyboardDidHide', () => {
      offset.value = withTiming(0, timing);
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [offset]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
}
