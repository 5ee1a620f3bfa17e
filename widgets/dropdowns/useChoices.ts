import { useCallback, useMemo, useState } from 'react';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { emptySelection, selectionOf } from './selectionRules';
import { useSearch } from './useSearch';

type Options<Item extends OptionItem> = {
  data: Item[];
  value: SelectionValue<Item> | null | undefined;
  /**
   * Called with the searched text, instead of the built-in search. The parent must then pass the matching rows as new
   * `data`.
   */
  searchElsewhere?: (text: string) => void;
};

/** Returns the rows of an open drop-down and the current choice. The field keeps its value until "Done" is tapped. */
export function useChoices<Item extends OptionItem>({ data, value, searchElsewhere }: Options<Item>) {
  const [pending, setPending] = useState<SelectionValue<Item>>(() => ({
    selectedList: value?.selectedList ?? [],
    text: value?.text ?? '',
  }));
  const search = useSearch(data, searchElsewhere);
  const { shown } = search;
  const selectedIds = useMemo(
    () => Object.fromEntries(pending.selectedList.map(({ _id }) => [_id, _id])),
    [pending],
  );
  const selectable = useMemo(() => shown.filter(item => !item.disabled), [shown]);
  const isAllSelected = selectable.length > 0 && selectable.every(({ _id }) => selectedIds[_id] === _id);

  const handleSingleSelect = useCallback((item: Item) => setPending(selectionOf([item])), []);
  const handleMultiSelect = useCallback(
    (item: Item) =>
      setPending(({ selectedList }) => {
        const others = selectedList.filter(({ _id }) => _id !== item._id);
        return selectionOf(others.length < selectedList.length ? others : [...selectedList, item]);
      }),
    [],
  );
  const handleSelectAll = (isTicked: boolean) =>
    setPending(isTicked ? selectionOf(selectable) : emptySelection);

  return {
    ...search,
    pending,
    selectedIds,
    isAllSelected,
    handleSingleSelect,
    handleMultiSelect,
    handleSelectAll,
  };
}

export type Choices<Item extends OptionItem> = ReturnType<typeof useChoices<Item>>;
