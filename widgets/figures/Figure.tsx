import { type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Figures, useAreAnswered } from './figures';

type FigureProps<Name extends string> = {
  figures: Figures<Name>;
  /** The names of all numbers in `figures` from which the shown value is calculated. */
  names: Name[];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Shows a number, such as a count of enquiries, greyed out until the latest data for it is loaded. */
export function Figure<Name extends string>({ figures, names, style, children }: FigureProps<Name>) {
  const isAnswered = useAreAnswered(figures, names);
  return (
    <View aria-busy={!isAnswered} style={[style, !isAnswered && muted]}>
      {children}
    </View>
  );
}

/** Style of a value that isn't loaded yet or couldn't be reloaded. */
export const muted = { opacity: 0.35 };
