import { StyleSheet, View } from 'react-native';
import { muted } from '@/widgets/figures/Figure';
import { LabelValuePairVertical } from './LabelValuePairVertical';
import { shownValue, type ShownValue } from './shownValue';

export type LabelledValue = {
  label: string;
  value: ShownValue;
  /** A line of its own under the value */
  value2?: string;
  /** For an address, which would break in the middle of a word */
  fillsRow?: boolean;
  /** It may come later than its card, and take two lines: both are kept free. */
  isLate?: boolean;
  /** It isn't known yet. */
  isMuted?: boolean;
  testID?: string;
};

type LabelValueGridProps = { values: LabelledValue[]; valueColor?: string };

/** What a card tells of its record: label over value, two to a row. */
export const LabelValueGrid = ({ values, valueColor }: LabelValueGridProps) => (
  <View style={styles.grid}>
    {values.map(({ label, value, value2, fillsRow, isLate, isMuted, testID }) => (
      <LabelValuePairVertical
        containerStyle={[styles.cell, fillsRow && styles.row]}
        key={label}
        label={label}
        labelProps={{ numberOfLines: 2 }}
        testID={testID}
        value={value2 ? `${shownValue(value)}\n${value2}` : value}
        valueProps={{ color: valueColor, numberOfLines: value2 ? 4 : 2 }}
        valueStyle={[isLate && styles.twoLines, isMuted && muted]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  cell: { width: '47%', gap: 2 },
  row: { width: '100%' },
  twoLines: { minHeight: 34 },
});
