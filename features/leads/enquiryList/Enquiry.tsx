import { type ListRenderItem } from '@shopify/flash-list';
import { memo, useRef } from 'react';
import { Keyboard, View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { EnquiryCard } from '@/features/leads/card/EnquiryCard';
import { EnquirySearchV2 } from '@/features/leads/controls/EnquirySearchV2';
import { FilterV2 } from '@/features/leads/controls/FilterV2';
import { SortByModalV2 } from '@/features/leads/controls/SortByModalV2';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { ListCount } from '@/widgets/list/ListCount';
import { PagedListView } from '@/widgets/list/PagedListView';
import { type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { OfflineCover } from '@/widgets/states/OfflineCover';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { initialEnquiryList } from './enquiryListState';
import { enquirySortOptions } from './enquirySortOptions';
import { useEnquiryList } from './useEnquiryList';

const filterStops = ['25%', '75%', '80%'];
const sortStops = ['50%'];

const LeadCard = memo(EnquiryCard);

const renderLead: ListRenderItem<LeadListItem> = ({ item }) => (
  <LeadCard item={item} showLeadScore testID="enquiry-card" />
);

/** The enquiry tab. */
export function Enquiry() {
  const isFilterApplied = useAppSelector(({ app }) => Object.keys(app.enquiryFilter ?? {}).length > 0);
  const filterSheet = useRef<BottomSheetHandle>(null);
  const sortSheet = useRef<BottomSheetHandle>(null);

  const enquiries = useEnquiryList(() => {
    Keyboard.dismiss();
    filterSheet.current?.forceClose();
    sortSheet.current?.forceClose();
  });
  const { list, dateRange } = enquiries;

  return (
    <View style={globalStyles.container}>
      <TopHeaderV2 customTitle={t('common.topheaders.enquiries')} />
      <PagedListView
        header={
          <>
            <EnquirySearchV2
              {...dateRange}
              clearDateRange={enquiries.clearDateRange}
              isFilterApplied={isFilterApplied}
              onDateRangeChange={enquiries.setDateRange}
              onFilterClick={() => {
                filterSheet.current?.present();
                void enquiries.renewFilterGroups();
              }}
              onSearchTextChange={enquiries.changeSearch}
              openSortByModel={() => sortSheet.current?.present()}
              search={enquiries.search}
              searchLabel={t('common.actions.search')}
            />
            <ListCount list={list} onRetry={enquiries.reload} />
          </>
        }
        list={list}
        loadNextPage={enquiries.loadNextPage}
        reload={enquiries.reload}
        renderItem={renderLead}
        testID="enquiry-list"
      />
      <FilterV2
        bottomSheetModalRef={filterSheet}
        filterDetails={enquiries.filterGroups}
        onApply={groups => {
          filterSheet.current?.forceClose();
          enquiries.applyFilter(groups);
        }}
        onClear={() => {
          filterSheet.current?.forceClose();
          enquiries.clearFilter();
        }}
        snapPoints={filterStops}
      />
      <SortByModalV2
        bottomSheetModalRef={sortSheet}
        onApply={key => {
          sortSheet.current?.forceClose();
          enquiries.applySort(key);
        }}
        onClear={() => {
          sortSheet.current?.forceClose();
          enquiries.applySort(initialEnquiryList.sortBy);
        }}
        snapPoints={sortStops}
        sortByDetails={enquiries.sortBy}
        sortByList={enquirySortOptions()}
      />
      <ChatBot />
      <OfflineCover />
    </View>
  );
}
