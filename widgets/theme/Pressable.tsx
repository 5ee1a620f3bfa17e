import { TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';

export type PressableProps = TouchableOpacityProps;

/** Dims while pressed. Without an action it is a plain box, so that what holds it gets the touch. */
export function Pressable({ onPress, ...rest }: PressableProps) {
  if (!onPress && !rest.onLongPress && !rest.onPressIn) return <View {...rest} />;
  return <TouchableOpacity accessibilityRole="button" onPress={onPress} {...rest} />;
}
