import { StyleSheet, View } from 'react-native';
import { muted } from '@/widgets/figures/Figure';
import { LabelValuePairVertical } from './LabelValuePairVertical';
import { shownValue, type ShownValue } from './shownValue';

export type LabelledValue = {
  label: string;
  value: ShownValue;
  /** A second value, on its own line under the first */
  value2?: string;
  /**
   * Whether the value gets a whole row, for example because an e-mail address would otherwise break in the middle of a
   * word
   */
  fillsRow?: boolean;
  /**
   * Whether to reserve room for two lines, because the value may be loaded after the card is shown. Otherwise the card
   * would become higher then.
   */
  isLate?: boolean;
  /** Whether to grey out the value, because it isn't known yet. */
  isMuted?: boolean;
  testID?: string;
};

type LabelValueGridProps = { values: LabelledValue[]; valueColor?: string };

/** Shows the values of a card's record in two columns, each below its label. */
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
