import { type StyleProp, View, type ViewStyle } from 'react-native';
import { lightColors } from './theme';

type DividerProps = { color?: string; style?: StyleProp<ViewStyle> };

export function Divider({ color = lightColors.background3, style }: DividerProps) {
  return <View testID="divider" style={[{ height: 1, marginVertical: 3, backgroundColor: color }, style]} />;
}
