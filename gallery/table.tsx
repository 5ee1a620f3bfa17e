import { useState } from 'react';
import { View } from 'react-native';
import { toast } from '@/core/screen/toast';
import { Button } from '@/widgets/buttons/Button';
import { DataTable } from '@/widgets/table/DataTable';
import { dataTableStyles } from '@/widgets/table/dataTableStyles';
import { type DataTableColumn, type RecordKey } from '@/widgets/table/tableTypes';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';

type Lead = { _id: number; name: string; model: string; status: string | null; owner: string; price: number };

const leads: Lead[] = Array.from({ length: 95 }, (_, index) => ({
  _id: index,
  name: `Customer ${index + 1}`,
  model: index % 7 ? 'Karvon Aria' : 'Karvon Corsa Nova with the longest of all names',
  status: index % 5 ? 'Open' : null,
  owner: `Executive ${index % 4}`,
  price: 25000 + index,
}));
const pageSize = 20;

const columns: DataTableColumn<Lead>[] = [
  {
    key: 'name',
    title: 'Name',
    minWidth: 140,
    renderCell: ({ name }) => (
      <Text variant="h6" style={dataTableStyles.cellLink} onPress={() => toast.info(name)}>
        {name}
      </Text>
    ),
  },
  { key: 'model', title: 'Model', minWidth: 180, flex: 2 },
  { key: 'status', title: 'Status', width: 90, align: 'center' },
  { key: 'owner', title: 'Sales executive', minWidth: 140 },
  { key: 'price', title: 'Price', minWidth: 100, align: 'right' },
];
const keyOf = (lead: Lead) => lead._id;

const modes = ['infinite', 'pagination', 'empty', 'loading'] as const;

export default function Table() {
  const [mode, setMode] = useState<(typeof modes)[number]>('infinite');
  return (
    <View style={[globalStyles.container, globalStyles.padding(10), globalStyles.smallGap]}>
      <View style={[globalStyles.flexRow, globalStyles.flexWrap, globalStyles.smallGap]}>
        {modes.map(name => (
          <Button key={name} buttonRounded="sm" buttonColorVariant="grey" onPress={() => setMode(name)}>
            {name}
          </Button>
        ))}
      </View>
      {mode === 'infinite' && <EndlessTable />}
      {mode === 'pagination' && <PagedTable />}
      {mode === 'empty' && <DataTable data={[]} columns={columns} keyExtractor={keyOf} />}
      {mode === 'loading' && <DataTable data={[]} columns={columns} keyExtractor={keyOf} isLoading />}
    </View>
  );
}

function EndlessTable() {
  const [count, setCount] = useState(pageSize);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [selectedKeys, setSelectedKeys] = useState<Set<RecordKey>>(new Set());
  return (
    <DataTable
      data={leads.slice(0, count)}
      columns={columns}
      keyExtractor={keyOf}
      scrollMode="infinite"
      infiniteScrollConfig={{
        hasMore: count < leads.length,
        isLoadingMore,
        onLoadMore: () => {
          setLoadingMore(true);
          setTimeout(() => {
            setCount(count + pageSize);
            setLoadingMore(false);
          }, 500);
        },
      }}
      selectionConfig={{ selectedKeys, onSelectionChange: setSelectedKeys }}
      totalResults={selectedKeys.size || count}
      toolbarActions={[
        {
          label: 'Assign',
          disabled: selectedKeys.size === 0,
          onPress: keys => toast.info(`${keys.size} leads`),
          testID: 'assign',
        },
      ]}
      showSerialNumber
    />
  );
}

function PagedTable() {
  const [currentPage, setCurrentPage] = useState(1);
  return (
    <DataTable
      data={leads.slice((currentPage - 1) * 10, currentPage * 10)}
      columns={columns}
      keyExtractor={keyOf}
      paginationConfig={{
        currentPage,
        pageSize: 10,
        totalItems: leads.length,
        onPageChange: setCurrentPage,
      }}
      onRowPress={({ name }) => toast.info(name)}
      totalResults={leads.length}
      showSerialNumber
    />
  );
}
