import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useId } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { ChoiceLabel, type ChoiceLabelProps } from './ChoiceLabel';

type RadioButtonProps = ChoiceLabelProps & {
  checked?: boolean;
  setChecked?: (checked: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  checkBoxStyle?: StyleProp<ViewStyle>;
  status?: 'checked' | 'unchecked';
  uncheckedColor?: string;
  pressableStyle?: StyleProp<ViewStyle>;
  /**
   * Whether the round button ignores taps. A tap on the label still calls `setChecked`, so the parent must check
   * whether the choice is allowed.
   */
  disabled?: boolean;
  testID?: string;
};

export const checkboxStyles = StyleSheet.create({ container: { flexDirection: 'row' } });

export function RadioButton({
  checked = false,
  setChecked,
  containerStyle,
  checkBoxStyle,
  status = checked ? 'checked' : 'unchecked',
  uncheckedColor = lightColors.grey4,
  pressableStyle,
  disabled = false,
  testID,
  ...label
}: RadioButtonProps) {
  const labelId = useId();
  const isOn = status === 'checked';
  const color = isOn ? lightColors.primary : uncheckedColor;
  const toggle = () => setChecked?.(!checked);
  return (
    <View style={[checkboxStyles.container, styles.row, containerStyle]}>
      <Pressable
        style={[styles.button, checkBoxStyle]}
        onPress={toggle}
        disabled={disabled}
        hitSlop={{ left: 4, right: 4 }}
        role="radio"
        aria-checked={isOn}
        aria-disabled={disabled}
        aria-labelledby={labelId}
        testID="radio-button"
      >
        <MaterialCommunityIcons
          aria-hidden
          name={isOn ? 'radiobox-marked' : 'radiobox-blank'}
          size={24}
          color={disabled ? lightColors.grey6 : color}
        />
      </Pressable>
      <Pressable
        style={[styles.label, pressableStyle]}
        onPress={toggle}
        accessible={false}
        tabIndex={-1}
        nativeID={labelId}
        testID={testID}
      >
        <ChoiceLabel {...label} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  // Aligns the button and the label with those of a `CheckBox` in a neighbouring row.
  row: { width: '100%', alignItems: 'center', gap: 5 },
  button: { width: 30, height: 44, justifyContent: 'center', marginLeft: -2 },
  label: { flexShrink: 1 },
});
