import { StyleSheet, View } from 'react-native';
import { RadioButton } from '@/widgets/inputs/RadioButton';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type Props = {
  label: string | number;
  available: string | number;
  /** Number of cars in transit, shown in a third column. */
  intransit?: string | number;
  isHeading?: boolean;
  backgroundColor?: string;
  enableBorder?: boolean;
  isSelectMode?: boolean;
  selectedItem?: boolean;
  onItemSelect?: () => void;
};

/** One row of a small table that shows how many cars are in stock. */
export function DmsStockColorCell({
  label,
  available,
  intransit,
  isHeading = false,
  backgroundColor = lightColors.white,
  enableBorder = false,
  isSelectMode = false,
  selectedItem,
  onItemSelect,
}: Props) {
  const weight = isHeading ? 'bold' : 'regular';
  return (
    <View style={[styles.row, { backgroundColor }, enableBorder && styles.border]} testID="stock-row">
      <View style={styles.label}>
        {isSelectMode && onItemSelect ? (
          <RadioButton
            label={String(label)}
            labelProps={{ variant: 'h4' }}
            checked={selectedItem}
            containerStyle={styles.choice}
            setChecked={onItemSelect}
            testID={`stock-row-${label}`}
          />
        ) : (
          <Text weight={weight} style={[styles.plainLabel, isSelectMode && styles.besideRadios]}>
            {label}
          </Text>
        )}
      </View>
      <Text weight={weight} style={styles.count}>
        {available}
      </Text>
      {intransit !== undefined && (
        <Text weight={weight} style={styles.count}>
          {intransit}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  border: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: lightColors.grey7 },
  label: { flex: 1 },
  plainLabel: { paddingLeft: 10 },
  choice: { paddingLeft: 8 },
  /** Aligns the heading with the rows below: the padding of `choice` and the width of a radio button */
  besideRadios: { paddingLeft: 41 },
  count: { flex: 0.6, textAlign: 'center' },
});
