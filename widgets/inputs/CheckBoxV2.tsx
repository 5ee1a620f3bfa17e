import { useId } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { ChoiceLabel, type ChoiceLabelProps } from './ChoiceLabel';
import { TickBox } from './TickBox';

export type CheckBoxV2Props = ChoiceLabelProps & {
  checked?: boolean;
  setChecked?: (checked: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  checkBoxStyle?: StyleProp<ViewStyle>;
  pressableStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  testID?: string;
};

/**
 * A small check box. Only the box and its label react to taps, not the whole row. While disabled, it looks unchecked.
 */
export function CheckBoxV2({
  checked = false,
  setChecked,
  containerStyle,
  checkBoxStyle,
  pressableStyle,
  disabled = false,
  testID,
  ...label
}: CheckBoxV2Props) {
  const labelId = useId();
  return (
    <View style={[styles.row, containerStyle]} testID={testID}>
      <TickBox
        checked={checked && !disabled}
        onChange={isTicked => setChecked?.(isTicked)}
        disabled={disabled}
        color={disabled ? lightColors.grey1 : lightColors.primary}
        style={[checkBoxStyle, styles.box]}
        labelledBy={labelId}
        testID="checkbox-v2-checkbox"
      />
      <Pressable
        style={[styles.label, pressableStyle]}
        onPress={() => setChecked?.(!checked)}
        disabled={disabled}
        accessible={false}
        tabIndex={-1}
        nativeID={labelId}
        testID="checkbox-v2-label-pressable"
      >
        <ChoiceLabel color={disabled ? lightColors.typographyLightGrey : lightColors.typography} {...label} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 8 },
  box: { marginTop: 2 },
  label: { flexShrink: 1 },
});
