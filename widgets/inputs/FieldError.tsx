import { type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type FieldErrorProps = { error?: boolean; errorText?: string; style?: StyleProp<TextStyle>; testID?: string };

/** The error message below a field. */
export function FieldError({ error, errorText, style, testID }: FieldErrorProps) {
  if (!error || !errorText) return null;
  return (
    <Text
      variant="h6"
      color={lightColors.error}
      style={style}
      testID={testID}
      accessibilityLiveRegion="polite"
    >
      {errorText}
    </Text>
  );
}
