import { memo } from 'react';
import { StyleSheet, type DimensionValue } from 'react-native';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner } from '@/widgets/theme/tokens';

type Props = {
  value: number;
  label: string;
  isChosen: boolean;
  width: DimensionValue;
  height: number;
  onChoose: (value: number) => void;
  testID: string;
};

/** A cell with one choice: a month, a year, or "AM" or "PM" in the time picker. */
export const ChoiceCell = memo(function ChoiceCell({
  value,
  label,
  isChosen,
  width,
  height,
  onChoose,
  testID,
}: Props) {
  return (
    <Pressable
      onPress={() => onChoose(value)}
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={{ width, height, padding: 5 }}
      testID={testID}
    >
      <Text
        variant="h5"
        weight={isChosen ? 'bold' : 'regular'}
        color={isChosen ? lightColors.white : lightColors.black}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.label, isChosen && styles.chosen, { lineHeight: height - 10 }]}
      >
        {label}
      </Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  label: {
    textAlign: 'center',
    borderRadius: corner.md,
    overflow: 'hidden',
    backgroundColor: lightColors.background,
  },
  chosen: { backgroundColor: lightColors.primary },
});
