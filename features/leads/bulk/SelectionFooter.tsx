import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { usePagedList } from '@/widgets/list/usePagedList';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type BulkList } from './bulkList';

/** The action for all ticked leads. */
export type BulkAction = { label: string; onPress: () => void };

type SelectionFooterProps = {
  bulk: BulkList;
  action: BulkAction;
  /**
   * Disables the action until a lead is ticked. In the first versions of the pages that use this bar, the action is
   * always enabled, and a tap shows what is missing.
   */
  waitsForTicks?: boolean;
};

/** The bar below the leads, with buttons that untick them or act on them. */
export function SelectionFooter({ bulk, action, waitsForTicks = false }: SelectionFooterProps) {
  const isWaiting = usePagedList(bulk.list).ticks.ids.length === 0 && waitsForTicks;
  return (
    <View style={styles.bar}>
      <Button
        buttonColorVariant="white"
        buttonRounded="sm"
        fill
        onPress={bulk.list.untickAll}
        testID="clear-selection"
      >
        {t('common.actions.clear')}
      </Button>
      <Button
        buttonColorVariant={isWaiting ? 'primaryRed-disabled' : 'primaryRed'}
        buttonRounded="sm"
        disabled={isWaiting}
        fill
        onPress={action.onPress}
        testID="act-on-selection"
      >
        {action.label}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderColor: lightColors.grey10,
    backgroundColor: lightColors.background,
  },
});
