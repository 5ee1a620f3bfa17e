import { type ListRenderItem } from '@shopify/flash-list';
import { type ComponentProps, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnquiryCard } from '@/features/leads/card/EnquiryCard';
import { LeadListControls } from '@/features/leads/controls/LeadListControls';
import { type SortByOption } from '@/features/leads/controls/SortByModalV2';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import { type LeadSortKey } from '@/features/leads/query/sortOrders';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { PagedListView } from '@/widgets/list/PagedListView';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { space } from '@/widgets/theme/tokens';
import { useResponsiveLayout } from '@/widgets/theme/useResponsiveLayout';
import { type BulkList } from './bulkList';
import { LeadTable } from './LeadTable';
import { type BulkAction, SelectionFooter } from './SelectionFooter';
import { FailedRenewal, SelectionLine } from './SelectionLine';
import { TickedLead } from './TickedLead';

type RowAndSortIDs = { card: string; latestFirst: string; oldestFirst: string };

type BulkLeadsProps = Pick<ComponentProps<typeof LeadListControls>, 'actionLabelTextStyle'> & {
  bulk: BulkList;
  action: BulkAction;
  /** Whether the table's button for the ticked leads is enabled */
  isActionReady?: boolean;
  testID: string;
  testIDs: RowAndSortIDs;
};

const sortByList = ({ latestFirst, oldestFirst }: RowAndSortIDs): SortByOption<LeadSortKey>[] => [
  { key: 'ENQUIRY', label: t('assignReassignLeadsV2.sort.latestFirst'), testID: latestFirst },
  { key: 'ENQUIRY_OLDEST', label: t('assignReassignLeadsV2.sort.oldestFirst'), testID: oldestFirst },
];

/**
 * A list in which the user can change many leads at once. It is used by the second versions of the pages for assigning
 * leads and for approving requests to mark leads as lost. Large screens show a table. Smaller ones show cards, in two
 * columns if there is room.
 */
export function BulkLeads({
  bulk,
  action,
  isActionReady = true,
  actionLabelTextStyle,
  testID,
  testIDs,
}: BulkLeadsProps) {
  const { isLarge, isMedium } = useResponsiveLayout();
  const renderLead = useCallback<ListRenderItem<LeadListItem>>(
    ({ item }) => (
      <TickedLead bulk={bulk} lead={item}>
        <EnquiryCard item={item} onCardPress={() => openEnquiryDetails(item._id)} testID={testIDs.card} />
      </TickedLead>
    ),
    [bulk, testIDs.card],
  );
  const controls = (
    <LeadListControls
      actionLabelTextStyle={actionLabelTextStyle}
      query={bulk}
      searchLabel={t('common.actions.search')}
      sortByList={sortByList(testIDs)}
      staysOpenAfterClear
    />
  );
  if (isLarge) {
    return (
      <View style={globalStyles.container} testID={testID}>
        <View style={styles.controls}>
          {controls}
          <FailedRenewal bulk={bulk} />
        </View>
        <LeadTable action={action} bulk={bulk} isActionReady={isActionReady} />
      </View>
    );
  }
  return (
    <View style={globalStyles.container} testID={testID}>
      <PagedListView
        columns={isMedium ? 2 : 1}
        header={
          <>
            {controls}
            <SelectionLine bulk={bulk} />
          </>
        }
        isPulledToRefresh={false}
        list={bulk.list}
        reload={bulk.reload}
        renderItem={renderLead}
      />
      <SelectionFooter action={action} bulk={bulk} waitsForTicks />
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { gap: space.md, paddingHorizontal: space.lg, paddingBottom: space.md },
});
