import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSteadyAction } from '@/core/screen/useSteadyAction';
import { isOn } from '@/core/settings/remoteSettings';
import { FieldError } from '@/widgets/inputs/FieldError';
import { FieldLabel } from '@/widgets/inputs/FieldLabel';
import { fieldStyles, inputStyles } from '@/widgets/inputs/inputStyles';
import { looksTheSame } from '@/widgets/inputs/looksTheSame';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { DateAndTimeInput, type DateAndTimeInputProps } from './DateAndTimeInput';

/**
 * A field for a date, time, month or range, with its label above the box. While pickers are switched off, the user
 * types the value instead, into a box with a floating label.
 */
export function DatePickerInput(props: DateAndTimeInputProps) {
  const open = useSteadyAction(props.onPress);
  if (!isOn('CALENDAR_AND_TIME_PICKER_ENABLE')) return <DateAndTimeInput {...props} />;
  const { label, mandatory, value, placeholder, disabled, error, errorText, testID } = props;
  const box = { label, mandatory, value, placeholder, disabled, error, errorText, testID };
  return <TappableBox {...box} onPress={open} />;
}

type BoxProps = Pick<
  DateAndTimeInputProps,
  'label' | 'mandatory' | 'value' | 'placeholder' | 'disabled' | 'error' | 'errorText' | 'testID'
> & { onPress: () => void };

const TappableBox = memo(function TappableBox({
  label,
  mandatory,
  value,
  placeholder = label,
  disabled,
  error,
  errorText,
  testID = 'date-picker',
  onPress,
}: BoxProps) {
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={[label, value].filter(Boolean).join(', ')}
      style={fieldStyles.column}
      testID={testID}
    >
      {!!label && <FieldLabel label={label} mandatory={mandatory} disabled={disabled} />}
      <View
        style={[
          inputStyles.input,
          fieldStyles.valueBox,
          disabled && inputStyles.inputDisabled,
          error && fieldStyles.valueBoxError,
        ]}
      >
        <Text
          variant="h5"
          numberOfLines={1}
          color={value ? lightColors.typography : lightColors.grey7}
          style={[styles.value, error && styles.errorValue]}
        >
          {value || placeholder}
        </Text>
        <ExpoIcons iconType="FeatherIcons" iconName="calendar" iconSize={14} color={lightColors.grey7} />
      </View>
      <FieldError error={error} errorText={errorText} style={fieldStyles.errorText} />
    </Pressable>
  );
}, looksTheSame);

const styles = StyleSheet.create({
  value: { flex: 1 },
  errorValue: { color: lightColors.error },
});
