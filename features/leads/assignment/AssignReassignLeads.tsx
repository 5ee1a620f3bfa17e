import { type ListRenderItem } from '@shopify/flash-list';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { type BulkList } from '@/features/leads/bulk/bulkList';
import { SelectionFooter } from '@/features/leads/bulk/SelectionFooter';
import { SelectionLine } from '@/features/leads/bulk/SelectionLine';
import { TickedLead } from '@/features/leads/bulk/TickedLead';
import { useBulkList } from '@/features/leads/bulk/useBulkList';
import { EnquirySearch } from '@/features/leads/controls/EnquirySearch';
import { FilterModal } from '@/features/leads/controls/FilterModal';
import { ReAssignEnquiryModal } from '@/features/leads/reassign/ReAssignEnquiryModal';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { PagedListView } from '@/widgets/list/PagedListView';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { AssignReassignLeadCard } from './AssignReassignLeadCard';
import { createAssignment } from './createAssignment';
import { SameOwnerDialogs } from './SameOwnerDialogs';

/**
 * The first version of the page on which managers assign leads. It is still shown unless the market's settings enable
 * the second version.
 */
export function AssignReassignLeads() {
  const bulk = useBulkList('ASSIGNMENT');
  const [assignment] = useState(() => createAssignment(bulk, false));
  const dialog = usePart(assignment, state => state.dialog);
  const renderLead = useCallback<ListRenderItem<LeadListItem>>(
    ({ item }) => (
      <TickedLead bulk={bulk} lead={item}>
        <AssignReassignLeadCard item={item} />
      </TickedLead>
    ),
    [bulk],
  );
  return (
    <View style={globalStyles.container} testID="assign-reassign-leads">
      <PagedListView
        header={
          <>
            <Search bulk={bulk} />
            <SelectionLine bulk={bulk} showsPartialTicks>
              <FilterModal query={bulk} />
            </SelectionLine>
          </>
        }
        isPulledToRefresh={false}
        list={bulk.list}
        reload={bulk.reload}
        renderItem={renderLead}
      />
      <SelectionFooter
        action={{
          label: t('assignReassignLeads.placeholders.assignTo'),
          onPress: () => assignment.hasTicks() && assignment.open('REASSIGN'),
        }}
        bulk={bulk}
      />
      <ReAssignEnquiryModal
        enquiryId=""
        isVisible={dialog === 'REASSIGN'}
        onClose={assignment.close}
        onCustomSubmit={assignment.onReassignEnquiries}
      />
      <SameOwnerDialogs assignment={assignment} />
    </View>
  );
}

function Search({ bulk }: { bulk: BulkList }) {
  const search = usePart(bulk.state, state => state.search);
  const dateRange = usePart(bulk.state, state => state.dateRange);
  return (
    <EnquirySearch
      {...dateRange}
      clearDateRange={bulk.clearDateRange}
      dateLabel={t('enquiryList.actions.enquiryCreatedDateRange')}
      onDateRangeChange={bulk.setDateRange}
      onSearchClick={() => void bulk.reload()}
      onSearchTextChange={bulk.changeSearch}
      search={search}
      searchLabel={t('enquiryList.placeholders.search')}
    />
  );
}
