import { type ListRenderItem } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { type LeadExportHistoryEntry } from '@/services/zep/exports';
import { ListCount } from '@/widgets/list/ListCount';
import { PagedListView } from '@/widgets/list/PagedListView';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { ExportCard } from './ExportCard';
import { createExportHistory } from './exportHistory';

const renderItem: ListRenderItem<LeadExportHistoryEntry> = ({ item }) => <ExportCard entry={item} />;

/** The reports that the user has requested. */
export function ExportLeadHistory() {
  const [list] = useState(createExportHistory);
  useEffect(() => void list.loadList({}), [list]);
  const reload = () => list.loadList({});
  return (
    <View style={globalStyles.container}>
      <PagedListView
        header={<ListCount list={list} reload={reload} />}
        list={list}
        reload={reload}
        renderItem={renderItem}
        testID="export-history"
      />
    </View>
  );
}
