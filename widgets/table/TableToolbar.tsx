import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors, lightTheme } from '@/widgets/theme/theme';
import { type RecordKey, type TableAction } from './tableTypes';

type TableToolbarProps = {
  totalResults?: number;
  actions: TableAction[];
  selectedKeys: ReadonlySet<RecordKey>;
};

export const TableToolbar = memo(function TableToolbar({
  totalResults,
  actions,
  selectedKeys,
}: TableToolbarProps) {
  if (totalResults === undefined && actions.length === 0) return null;
  return (
    <View style={styles.bar}>
      {totalResults === undefined ? (
        <View />
      ) : (
        <Text variant="h5" weight="bold">
          {t('dataTable.toolbar.resultsFound', { count: totalResults })}
        </Text>
      )}
      <View style={styles.actions}>
        {actions.map(({ label, onPress, variant = 'danger', disabled, testID }) => (
          <Pressable
            key={label}
            style={[
              styles.action,
              { backgroundColor: variant === 'danger' ? lightColors.primaryRed : lightColors.primary },
              disabled && styles.disabled,
            ]}
            onPress={() => onPress(selectedKeys)}
            disabled={disabled}
            accessibilityRole="button"
            testID={testID}
          >
            <Text variant="h6" weight="bold" color={lightColors.white}>
              {label}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minWidth: '100%',
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: lightColors.lightBlue,
    borderBottomWidth: 1,
    borderColor: lightColors.grey10,
  },
  actions: { flexDirection: 'row', gap: 8 },
  action: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: lightTheme.border.xs,
  },
  disabled: { opacity: 0.5 },
});
