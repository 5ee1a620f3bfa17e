import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet, View } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { type CheckBoxV2Props } from './CheckBoxV2';
import { ChoiceLabel } from './ChoiceLabel';

type CheckBoxStatus = 'checked' | 'unchecked' | 'indeterminate';

type CheckBoxProps = CheckBoxV2Props & {
  /** The state that the box shows, if it differs from `checked`. */
  status?: CheckBoxStatus;
  uncheckedColor?: string;
  indeterminateWhenDisabled?: boolean;
  /** The label for screen readers, for a check box without a visible label. */
  accessibilityLabel?: string;
};

const glyphs = {
  checked: 'checkbox-marked',
  unchecked: 'checkbox-blank-outline',
  indeterminate: 'minus-box',
} as const;

/** A check box that is checked, unchecked or indeterminate. Its whole row reacts to a tap. */
export function CheckBox({
  checked = false,
  setChecked,
  status = checked ? 'checked' : 'unchecked',
  uncheckedColor = lightColors.grey4,
  indeterminateWhenDisabled = false,
  containerStyle,
  checkBoxStyle,
  pressableStyle,
  disabled = false,
  accessibilityLabel,
  testID = 'checkbox-container',
  ...label
}: CheckBoxProps) {
  const shown = disabled && indeterminateWhenDisabled ? 'indeterminate' : status;
  const color = shown === 'checked' ? lightColors.primary : uncheckedColor;
  return (
    <Pressable
      style={[styles.row, containerStyle]}
      onPress={() => setChecked?.(!checked)}
      disabled={disabled}
      role="checkbox"
      aria-checked={shown === 'indeterminate' ? 'mixed' : shown === 'checked'}
      aria-disabled={disabled}
      aria-label={accessibilityLabel}
      testID={testID}
    >
      <View style={[styles.box, checkBoxStyle]} testID="checkbox">
        <MaterialCommunityIcons
          aria-hidden
          name={glyphs[shown]}
          size={24}
          color={disabled ? lightColors.grey6 : color}
        />
      </View>
      <View style={[styles.label, pressableStyle]}>
        <ChoiceLabel testID="checkbox-label" {...label} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 44 },
  // The negative margin offsets the icon's own padding, so that the box lines up with fields and headings.
  box: { width: 30, height: 36, justifyContent: 'center', marginLeft: -3 },
  label: { flexShrink: 1 },
});
