import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';

type TickBoxProps = {
  checked: boolean;
  onChange: (checked: boolean) => void;
  /**
   * Whether some but not all of the items that this check box stands for are chosen. Only screen readers announce this.
   */
  mixed?: boolean;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /** The id of the text that screen readers use as the label of the check box. */
  labelledBy?: string;
  testID?: string;
};

/** The small square check box, without a label. */
export function TickBox({
  checked,
  onChange,
  mixed = false,
  disabled = false,
  color = lightColors.primary,
  style,
  accessibilityLabel,
  labelledBy,
  testID,
}: TickBoxProps) {
  return (
    <Pressable
      style={[style, styles.box, { borderColor: color }, checked && { backgroundColor: color }]}
      onPress={() => onChange(!checked)}
      disabled={disabled}
      hitSlop={13}
      role="checkbox"
      aria-checked={mixed ? 'mixed' : checked}
      aria-disabled={disabled}
      aria-label={accessibilityLabel}
      aria-labelledby={labelledBy}
      testID={testID}
    >
      {checked && (
        <MaterialCommunityIcons aria-hidden name="check-bold" size={13} color={lightColors.white} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 18,
    height: 18,
    borderRadius: 4,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
