import { type ListRenderItem } from '@shopify/flash-list';
import { memo } from 'react';
import { View } from 'react-native';
import { EnquiryCard } from '@/features/leads/card/EnquiryCard';
import { LeadListControls } from '@/features/leads/controls/LeadListControls';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { ListCount } from '@/widgets/list/ListCount';
import { PagedListView } from '@/widgets/list/PagedListView';
import { OfflineCover } from '@/widgets/states/OfflineCover';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { enquirySortOptions } from './enquirySortOptions';
import { useEnquiryList } from './useEnquiryList';

const LeadCard = memo(function LeadCard({ item }: { item: LeadListItem }) {
  return (
    <EnquiryCard
      item={item}
      onCardPress={() => openEnquiryDetails(item._id)}
      showLeadScore
      testID="enquiry-card"
    />
  );
});

const renderLead: ListRenderItem<LeadListItem> = ({ item }) => <LeadCard item={item} />;

/** The tab with the list of enquiries. */
export function Enquiry() {
  const enquiries = useEnquiryList();
  const { list, reload } = enquiries;
  return (
    <View style={globalStyles.container}>
      <TopHeaderV2 customTitle={t('common.topheaders.enquiries')} />
      <PagedListView
        header={
          <>
            <LeadListControls
              query={enquiries}
              searchLabel={t('common.actions.search')}
              sortByList={enquirySortOptions()}
            />
            <ListCount list={list} reload={reload} />
          </>
        }
        list={list}
        reload={reload}
        renderItem={renderLead}
        testID="enquiry-list"
      />
      <ChatBot />
      <OfflineCover />
    </View>
  );
}
