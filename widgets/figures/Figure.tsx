import { type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Figures, useAreAnswered } from './figures';

type FigureProps<Name extends string> = {
  figures: Figures<Name>;
  /** All that the value is made from. */
  names: Name[];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A value that is muted until it answers what was asked. */
export function Figure<Name extends string>({ figures, names, style, children }: FigureProps<Name>) {
  const isAnswered = useAreAnswered(figures, names);
  return (
    <View accessibilityState={{ busy: !isAnswered }} style={[style, !isAnswered && muted]}>
      {children}
    </View>
  );
}

/** For what isn't known yet, or couldn't be renewed. */
export const muted = { opacity: 0.35 };
