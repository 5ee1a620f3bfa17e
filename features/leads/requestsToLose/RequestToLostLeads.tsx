import { type ListRenderItem } from '@shopify/flash-list';
import { useCallback } from 'react';
import { View } from 'react-native';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { SelectionFooter } from '@/features/leads/bulk/SelectionFooter';
import { SelectionLine } from '@/features/leads/bulk/SelectionLine';
import { TickedLead } from '@/features/leads/bulk/TickedLead';
import { useBulkList } from '@/features/leads/bulk/useBulkList';
import { LeadListControls } from '@/features/leads/controls/LeadListControls';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { PagedListView } from '@/widgets/list/PagedListView';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { ApproveQuestion } from './ApproveQuestion';
import { CardDetails } from './CardDetails';
import { useApproval } from './useApproval';

/**
 * The first version of the page on which managers approve requests to mark leads as lost. It is still shown unless the
 * market's settings enable the second version.
 */
export function RequestToLostLeads() {
  const bulk = useBulkList('LOSSES');
  const approval = useApproval(bulk, () => getValueFromGrowthBook('FOLLOWUP_AUTO_VALUE'));
  const renderLead = useCallback<ListRenderItem<LeadListItem>>(
    ({ item }) => (
      <TickedLead bulk={bulk} lead={item}>
        <CardDetails item={item} />
      </TickedLead>
    ),
    [bulk],
  );
  return (
    <View style={globalStyles.container} testID="request-to-lost-leads">
      <PagedListView
        header={
          <>
            <LeadListControls query={bulk} searchLabel={t('common.actions.search')} />
            <SelectionLine bulk={bulk} showsPartialTicks />
          </>
        }
        list={bulk.list}
        reload={bulk.reload}
        renderItem={renderLead}
      />
      <SelectionFooter
        action={{ label: t('enquiryDetails.actions.approve'), onPress: approval.onApproveClick }}
        bulk={bulk}
      />
      <ApproveQuestion approval={approval} bulk={bulk} />
    </View>
  );
}
