import {
  type StyleProp,
  Text as PlatformText,
  type TextProps as PlatformTextProps,
  type TextStyle,
} from 'react-native';
import { lightColors } from './theme';

export const TextVariant = {
  t2: 28,
  t1: 26,
  h0: 24,
  h1: 22,
  h2: 20,
  h3: 18,
  h4: 16,
  h5: 14,
  h6: 12,
  h7: 10,
  h8: 9,
} as const;

/** The app's fonts. Each weight has a font family of its own. */
export const fontFamilies = {
  regular: 'KarvonPRORegular',
  bold: 'KarvonPROBold',
  headline: 'KarvonPROHeadline',
} as const;

export type TextProps = Omit<PlatformTextProps, 'style'> & {
  variant?: keyof typeof TextVariant;
  /** Font size, if it differs from the variant's. */
  fontSize?: number;
  color?: string;
  weight?: keyof typeof fontFamilies;
  style?: StyleProp<TextStyle>;
};

export function Text({
  variant = 'h4',
  fontSize,
  color = lightColors.typography,
  weight = 'regular',
  style,
  testID = 'text',
  ...rest
}: TextProps) {
  return (
    <PlatformText
      allowFontScaling={false}
      ellipsizeMode="tail"
      testID={testID}
      {...rest}
      style={[
        // Without `minWidth`, a long URL or e-mail address would push its row out of the page in a browser, instead of
        // breaking.
        { minWidth: 0, textAlign: 'left', color, fontSize: fontSize || TextVariant[variant] || 12 },
        style,
        { fontFamily: fontFamilies[weight] },
      ]}
    />
  );
}
