import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { TickBox } from '@/widgets/inputs/TickBox';
import { isCounted } from '@/widgets/list/pagedList';
import { tickState } from '@/widgets/list/ticks';
import { usePagedList } from '@/widgets/list/usePagedList';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type BulkList, selectionText } from './bulkList';

type SelectionLineProps = {
  bulk: BulkList;
  /**
   * Whether the "select all" box looks different when only some leads are ticked, as in the first versions of the pages
   * that use this line
   */
  showsPartialTicks?: boolean;
  /** Shown at the end of the line */
  children?: ReactNode;
};

/** The line above the leads: a box that ticks all of them, and how many are ticked or loaded. */
export function SelectionLine({ bulk, showsPartialTicks = false, children }: SelectionLineProps) {
  const { list } = bulk;
  const state = usePagedList(list);
  const { rows, total, ticks } = state;
  const status = tickState(state);
  const toggleAll = () => (status === 'unchecked' ? list.tickAll() : list.untickAll());
  return (
    <>
      <FailedRenewal bulk={bulk} />
      <View style={styles.line}>
        {showsPartialTicks ? (
          <CheckBox
            accessibilityLabel={t('common.actions.selectAll')}
            checked={status === 'checked'}
            setChecked={toggleAll}
            status={status}
            testID="select-all"
            uncheckedColor={status === 'indeterminate' ? lightColors.primary : lightColors.grey4}
          />
        ) : (
          <TickBox
            accessibilityLabel={t('common.actions.selectAll')}
            checked={status === 'checked'}
            mixed={status === 'indeterminate'}
            onChange={toggleAll}
            testID="select-all"
          />
        )}
        <Text style={globalStyles.fill} testID="selection-count" weight="bold">
          {ticks.ids.length > 0
            ? selectionText(ticks.ids.length)
            : isCounted(state) && `${rows.length} / ${total} ${t('common.actions.results')}`}
        </Text>
        {children}
      </View>
    </>
  );
}

/** Shows the error of a failed reload above the leads that were already loaded. Trying again keeps the ticked leads. */
export function FailedRenewal({ bulk }: { bulk: BulkList }) {
  const { rows, failure } = usePagedList(bulk.list);
  return failure && rows.length > 0 ? <LoadErrorNotice onRetry={bulk.renew} text={failure} /> : null;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: 48 },
});
