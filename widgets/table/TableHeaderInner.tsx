import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { TickBox } from '@/widgets/inputs/TickBox';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { rowStyles } from './dataTableStyles';
import { alignToFlex, columnWidth } from './tableLayout';
import { type DataTableColumn } from './tableTypes';

type TableHeaderInnerProps = {
  columns: DataTableColumn[];
  selectionEnabled: boolean;
  allSelected: boolean;
  indeterminate: boolean;
  onToggleSelectAll: () => void;
  showSerialNumber: boolean;
};

export const TableHeaderInner = memo(function TableHeaderInner({
  columns,
  selectionEnabled,
  allSelected,
  indeterminate,
  onToggleSelectAll,
  showSerialNumber,
}: TableHeaderInnerProps) {
  return (
    <View style={rowStyles.row}>
      {selectionEnabled && (
        <View style={rowStyles.selectionCell}>
          <TickBox
            checked={allSelected}
            mixed={indeterminate}
            onChange={onToggleSelectAll}
            color={allSelected || indeterminate ? lightColors.primary : lightColors.grey4}
            accessibilityLabel={t('common.actions.selectAll')}
          />
        </View>
      )}
      {showSerialNumber && (
        <View style={rowStyles.serialNumberCell}>
          <HeaderText text={t('dataTable.headers.serialNumber')} />
        </View>
      )}
      {columns.map(column => (
        <HeaderCell key={column.key} column={column} />
      ))}
    </View>
  );
});

function HeaderCell({ column }: { column: DataTableColumn }) {
  return (
    <View
      style={[
        rowStyles.cell,
        styles.headerCell,
        columnWidth(column),
        { justifyContent: alignToFlex(column.align) },
      ]}
    >
      {column.renderHeader ? column.renderHeader() : <HeaderText text={column.title} />}
    </View>
  );
}

function HeaderText({ text }: { text: string }) {
  return (
    <Text variant="h6" weight="bold" color={lightColors.grey3} style={styles.title}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  headerCell: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { textAlign: 'center', fontWeight: '600', flexShrink: 1 },
});
