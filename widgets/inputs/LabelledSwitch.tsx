import { type ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { ToggleButton } from './ToggleButton';

type LabelledSwitchProps = Omit<
  ComponentProps<typeof ToggleButton>,
  'accessibilityLabel' | 'onToggleClick'
> & {
  onToggleClick: (value: boolean) => void;
  label: string;
  labelProps?: Partial<TextProps>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A switch with its label beside it. A tap on the switch or the label toggles it. */
export const LabelledSwitch = ({ label, labelProps, containerStyle, ...toggle }: LabelledSwitchProps) => (
  <View style={[styles.row, containerStyle]}>
    <ToggleButton {...toggle} accessibilityLabel={label} />
    <Pressable
      accessible={false}
      onPress={() => toggle.onToggleClick(!toggle.value)}
      style={styles.label}
      tabIndex={-1}
    >
      <Text {...labelProps}>{label}</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
});
