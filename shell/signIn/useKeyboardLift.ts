import { useEffect, useState } from 'react';
import { Animated, Keyboard } from 'react-native';

/** A style that moves a form up a little while the keyboard is shown. */
export function useKeyboardLift() {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const moveTo = (toValue: number) =>
      Animated.timing(offset, { toValue, duration: 200, useNativeDriver: true }).start();
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      moveTo(-endCoordinates.height / 4),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => moveTo(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [offset]);
  return { transform: [{ translateY: offset }] };
}
