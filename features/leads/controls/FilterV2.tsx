import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { t } from '@/i18n/i18n';
import { FilterContent } from './FilterContent';
import { ListSheet, type ListSheetProps } from './ListSheet';
import { useFilterEdit } from './useFilterEdit';

type FilterV2Props = ListSheetProps & {
  filterDetails: FilterGroup[];
  onApply: (groups: FilterGroup[]) => void;
  onClear: () => void;
};

/** The sheet in which a list's filter is put together. Closing it keeps what wasn't applied yet. */
export function FilterV2({ filterDetails, onApply, onClear, ...sheet }: FilterV2Props) {
  const { groups, handleFilterChange } = useFilterEdit(filterDetails);
  return (
    <ListSheet
      {...sheet}
      onApply={() => onApply(groups)}
      onClear={onClear}
      testID="filter-sheet"
      title={t('enquiryList.actions.filterBy')}
    >
      {groups.map((group, index) => (
        <FilterContent group={group} handleFilterChange={handleFilterChange} index={index} key={group.key} />
      ))}
    </ListSheet>
  );
}
