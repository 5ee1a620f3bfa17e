import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { CHIP_HEIGHT } from '@/widgets/theme/tokens';
import { statusColors } from './statusColors';

type StatusChipProps = {
  status?: string;
  /** The status id of a lead or pre-booking, or a word such as "duplicate". It determines the chip's colours. */
  statusId?: string;
  backgroundColor?: ColorValue;
  borderColor?: ColorValue;
  textColor?: string;
  borderRadius?: number;
  textProps?: TextProps;
  testID?: string;
};

export function StatusChip({
  status,
  statusId,
  backgroundColor,
  borderColor,
  textColor,
  borderRadius = 10,
  textProps,
  testID,
}: StatusChipProps) {
  if (!status) return null;
  const colors = statusColors(statusId);
  const ground = backgroundColor ?? colors.background;
  return (
    <View
      style={[styles.chip, { backgroundColor: ground, borderColor: borderColor ?? ground, borderRadius }]}
      testID={testID}
    >
      <Text color={textColor ?? colors.text} variant="h6" {...textProps}>
        {status}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    minHeight: CHIP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 5,
    borderWidth: 1,
  },
});
