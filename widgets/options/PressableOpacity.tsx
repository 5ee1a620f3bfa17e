import { Pressable, type PressableProps } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { lightImpact } from '@/platform/haptics';

type PressableOpacityProps = PressableProps & {
  /** Opacity of the area while it is pressed */
  activeOpacity?: number;
  /** Duration of the fading, in milliseconds */
  pressInDuration?: number;
  pressOutDuration?: number;
};

const easing = Easing.out(Easing.quad);

/** A touch area that fades while it is pressed, with a light vibration. */
export function PressableOpacity({
  activeOpacity = 0.5,
  pressInDuration = 80,
  pressOutDuration = 180,
  onPressIn,
  onPressOut,
  ...pressable
}: PressableOpacityProps) {
  const opacity = useSharedValue(1);
  const faded = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View style={faded}>
      <Pressable
        {...pressable}
        onPressIn={event => {
          opacity.set(withTiming(activeOpacity, { duration: pressInDuration, easing }));
          lightImpact();
          onPressIn?.(event);
        }}
        onPressOut={event => {
          opacity.set(withTiming(1, { duration: pressOutDuration, easing }));
          onPressOut?.(event);
        }}
      />
    </Animated.View>
  );
}
