import { useMemo } from 'react';
import { useSteadyAction } from '@/core/screen/useSteadyAction';
import { type RecordKey, type SelectionConfig } from './tableTypes';

const nothingSelected: ReadonlySet<RecordKey> = new Set();

/**
 * Returns the state of a table's check boxes and the callbacks for ticking them. The parent holds the selected keys.
 */
export function useTableSelection<Item>(
  data: Item[],
  keyExtractor: (item: Item) => RecordKey,
  config: SelectionConfig | undefined,
) {
  const selectedKeys = config?.selectedKeys ?? nothingSelected;
  const keys = useMemo(() => data.map(keyExtractor), [data, keyExtractor]);
  const selectedRows = useMemo(() => keys.filter(key => selectedKeys.has(key)).length, [keys, selectedKeys]);
  const allSelected = keys.length > 0 && selectedRows === keys.length;

  const toggleItem = useSteadyAction((key: RecordKey) => {
    const newKeys = new Set(selectedKeys);
    if (!newKeys.delete(key)) newKeys.add(key);
    config?.onSelectionChange(newKeys);
  });
  const toggleAll = useSteadyAction(() => {
    config?.onSelectionChange(new Set(allSelected ? [] : keys));
    config?.onSelectAll?.(!allSelected);
  });

  return {
    selectionEnabled: config !== undefined,
    selectedKeys,
    isSelected: (key: RecordKey) => selectedKeys.has(key),
    allSelected,
    indeterminate: !allSelected && selectedRows > 0,
    toggleItem,
    toggleAll,
  };
}
