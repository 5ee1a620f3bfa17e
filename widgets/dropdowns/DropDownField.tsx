import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldError } from '@/widgets/inputs/FieldError';
import { FieldLabel } from '@/widgets/inputs/FieldLabel';
import { fieldStyles, inputStyles } from '@/widgets/inputs/inputStyles';
import { Loader } from '@/widgets/states/Loader';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

export type DropDownLook = {
  label?: string;
  placeholder?: string;
  mandatory?: boolean;
  disabled?: boolean;
  error?: boolean;
  errorText?: string;
  testID?: string;
};

type DropDownFieldProps = DropDownLook & { text?: string; isLoading?: boolean; onPress: () => void };

/** The closed drop-down: its label, a box with the chosen value, and the error. */
export const DropDownField = memo(function DropDownField({
  label,
  placeholder,
  text,
  isLoading = false,
  mandatory = false,
  disabled = false,
  error = false,
  errorText,
  onPress,
  testID = 'dropdown-input',
}: DropDownFieldProps) {
  return (
    <View style={fieldStyles.column}>
      {!!label && (
        <FieldLabel label={label} mandatory={mandatory} disabled={disabled} testID="dropdown-label-text" />
      )}
      <Pressable
        style={[
          inputStyles.input,
          fieldStyles.valueBox,
          disabled && inputStyles.inputDisabled,
          error && fieldStyles.valueBoxError,
        ]}
        onPress={onPress}
        disabled={disabled}
        accessibilityRole="combobox"
        accessibilityLabel={label || placeholder}
        accessibilityValue={{ text }}
        aria-disabled={disabled}
        aria-expanded={false}
        testID={testID}
      >
        <Text
          variant="h5"
          color={text ? lightColors.typography : lightColors.grey7}
          numberOfLines={1}
          style={styles.text}
          testID="dropdown-value-text"
        >
          {text || label || placeholder}
        </Text>
        {isLoading ? (
          <Loader />
        ) : (
          <ExpoIcons iconType="AntDesign" iconName="caretdown" iconSize={12} color={lightColors.grey7} />
        )}
      </Pressable>
      <FieldError
        error={error}
        errorText={errorText}
        style={fieldStyles.errorText}
        testID="dropdown-error-text"
      />
    </View>
  );
});

const styles = StyleSheet.create({ text: { flex: 1 } });
