import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { t } from '@/i18n/i18n';
import { NoRows } from '@/widgets/list/NoRows';
import { Loader } from '@/widgets/states/Loader';
import { FilterContent } from './FilterContent';
import { ListSheet, type ListSheetProps } from './ListSheet';
import { useFilterEdit } from './useFilterEdit';

type FilterV2Props = ListSheetProps & {
  /** Missing while they can't be had. */
  filterDetails?: FilterGroup[];
  isLoading: boolean;
  onRetry: () => Promise<unknown>;
  onApply: (groups: FilterGroup[]) => void;
  onClear: () => void;
  onClose: () => void;
};

const noGroups: FilterGroup[] = [];

/** The sheet in which a list's filter is put together. Closing it keeps what wasn't applied yet. */
export function FilterV2({
  filterDetails,
  isLoading,
  onRetry,
  onApply,
  onClear,
  onClose,
  ...sheet
}: FilterV2Props) {
  const { groups, handleFilterChange } = useFilterEdit(filterDetails ?? noGroups);
  return (
    <ListSheet
      {...sheet}
      // Without groups there is nothing to apply: the filter in force stays.
      onApply={() => (filterDetails ? onApply(groups) : onClose())}
      onClear={onClear}
      testID="filter-sheet"
      title={t('enquiryList.actions.filterBy')}
    >
      {isLoading ? (
        <Loader />
      ) : filterDetails ? (
        groups.map((group, index) => (
          <FilterContent
            group={group}
            handleFilterChange={handleFilterChange}
            index={index}
            key={group.key}
          />
        ))
      ) : (
        <NoRows failure={t('common.errors.somethingWrong')} onRetry={() => void onRetry()} />
      )}
    </ListSheet>
  );
}
