import { type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Figures, useAreAnswered } from './figures';

type FigureProps<Name extends string> = {
  figures: Figures<Name>;
  /** All figures that the value is calculated from. */
  names: Name[];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Shows a value, greyed out until its figures are loaded for the latest request. */
export function Figure<Name extends string>({ figures, names, style, children }: FigureProps<Name>) {
  const isAnswered = useAreAnswered(figures, names);
  return (
    <View accessibilityState={{ busy: !isAnswered }} style={[style, !isAnswered && muted]}>
      {children}
    </View>
  );
}

/** Style of a value that isn't loaded yet or couldn't be reloaded. */
export const muted = { opacity: 0.35 };
