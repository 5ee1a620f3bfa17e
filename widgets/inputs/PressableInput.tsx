import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon, type SvgIconName } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './inputStyles';

type PressableInputProps = {
  label: string;
  mandatory?: boolean;
  value?: string;
  placeholder?: string;
  onPress?: () => void;
  isRightIcon?: boolean;
  rightIcon?: SvgIconName;
  testID?: string;
};

/**
 * A field whose value can't be typed. A tap calls `onPress`, so that the screen can let the user choose another value.
 */
export function PressableInput({
  label,
  mandatory = false,
  value,
  placeholder,
  onPress,
  isRightIcon = false,
  rightIcon,
  testID = 'pressable-input',
}: PressableInputProps) {
  return (
    <View style={fieldStyles.column}>
      <FieldLabel label={label} mandatory={mandatory} />
      <Pressable
        style={styles.box}
        onPress={onPress}
        accessibilityRole="button"
        accessibilityLabel={[label, value || placeholder].filter(Boolean).join(', ')}
        testID={testID}
      >
        <Text
          variant="h5"
          color={value ? lightColors.typography : lightColors.typographyLightGrey}
          style={styles.text}
        >
          {value || placeholder}
        </Text>
        {isRightIcon && rightIcon && (
          <SvgIcon icon={rightIcon} color={lightColors.typographyLightGrey} disabled />
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderColor: lightColors.grey7,
    borderRadius: 12,
    padding: 14,
  },
  text: { flexShrink: 1 },
});
