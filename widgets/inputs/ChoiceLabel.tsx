import { type ReactNode } from 'react';
import { type StyleProp, type TextStyle } from 'react-native';
import { Text, type TextProps } from '@/widgets/theme/Text';

export type ChoiceLabelProps = {
  label?: string;
  /** Shown instead of the label's text. */
  children?: ReactNode;
  labelProps?: Partial<TextProps>;
  labelStyle?: StyleProp<TextStyle>;
};

/** The label beside a check box or a radio button. */
export function ChoiceLabel({
  label,
  children,
  labelProps,
  labelStyle,
  ...defaults
}: ChoiceLabelProps & Pick<TextProps, 'color' | 'testID'>) {
  if (children) return children;
  return (
    <Text variant="h6" {...defaults} style={labelStyle} {...labelProps}>
      {label}
    </Text>
  );
}
