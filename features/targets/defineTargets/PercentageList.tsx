import { ScrollView, StyleSheet, View } from 'react-native';
import { enabledMeasures, measureLabel } from '@/features/targets/measures';
import {
  calculateTotalTargetForEachDataModelWise,
  type ModelTargetEntry,
} from '@/features/targets/modelTargets';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner } from '@/widgets/theme/tokens';

type PercentageListProps = { data: ModelTargetEntry[]; showsTotal?: boolean };

/** Shows the share of each model and the resulting targets. The total is the sum of the models' rounded targets. */
export function PercentageList({ data, showsTotal = false }: PercentageListProps) {
  const measures = enabledMeasures();
  const total = calculateTotalTargetForEachDataModelWise(data);
  return (
    <ScrollView horizontal style={styles.frame} testID="percentage-list">
      <View>
        <Row
          cells={[t('defineTargets.headings.targetPercentage'), ...measures.map(measureLabel)]}
          isBold
          title={t('defineTargets.placeholders.model')}
        />
        {data.map(({ modelCode, modelValue, targetPercentage = '', targetData }) => (
          <Row
            cells={[`${targetPercentage} %`, ...measures.map(({ dataKey }) => targetData[dataKey])]}
            key={modelCode}
            title={modelValue}
          />
        ))}
        {showsTotal && (
          <Row
            cells={['', ...measures.map(({ dataKey }) => total[dataKey])]}
            isBold
            title={t('defineTargets.modals.setModelWiseTarget.total')}
          />
        )}
      </View>
    </ScrollView>
  );
}

type RowProps = { title: string; cells: string[]; isBold?: boolean };

function Row({ title, cells, isBold = false }: RowProps) {
  const weight = isBold ? 'bold' : 'regular';
  return (
    <View style={styles.row}>
      <Text style={styles.title} variant="h5" weight={weight}>
        {title}
      </Text>
      {cells.map((cell, at) => (
        <Text key={at} style={styles.cell} variant="h5" weight={weight}>
          {cell}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexGrow: 0,
    borderWidth: 1,
    borderColor: lightColors.background3,
    borderRadius: corner.md,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderBottomWidth: 1,
    borderColor: lightColors.background10,
  },
  title: { width: 130, paddingHorizontal: 12 },
  cell: { width: 100, paddingHorizontal: 4, textAlign: 'center' },
});
