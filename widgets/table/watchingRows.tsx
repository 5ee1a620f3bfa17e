import { type ComponentProps } from 'react';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { TableHeaderInner } from './TableHeaderInner';
import { TableRowInner } from './TableRowInner';
import { type RecordKey, type TableTicks } from './tableTypes';

type WatchingRowProps = Omit<ComponentProps<typeof TableRowInner>, 'isSelected'> & {
  ticks: ReadonlyStore<TableTicks>;
  itemKey: RecordKey;
};

export function WatchingRow({ ticks, itemKey, ...row }: WatchingRowProps) {
  const isSelected = usePart(ticks, state => state.selectedKeys.has(itemKey));
  return <TableRowInner {...row} isSelected={isSelected} />;
}

type WatchingHeaderProps = Omit<ComponentProps<typeof TableHeaderInner>, 'allSelected' | 'indeterminate'> & {
  ticks: ReadonlyStore<TableTicks>;
};

export function WatchingHeader({ ticks, ...header }: WatchingHeaderProps) {
  const allSelected = usePart(ticks, state => state.allSelected);
  const indeterminate = usePart(ticks, state => state.indeterminate);
  return <TableHeaderInner {...header} allSelected={allSelected} indeterminate={indeterminate} />;
}
