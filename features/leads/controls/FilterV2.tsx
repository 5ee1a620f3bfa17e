import { useEffect, useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { FilterContent } from './FilterContent';
import { createFilterEdit } from './filterEdit';
import { ListSheet, type ListSheetProps } from './ListSheet';
import { type FilterQuery, LoadedFilter } from './LoadedFilter';

type FilterV2Props = ListSheetProps & { query: FilterQuery; staysOpenAfterClear?: boolean };

/**
 * The sheet in which the user edits a list's filter. If the sheet is closed before changes are applied, they are still
 * there when it opens again.
 */
export function FilterV2({ query, staysOpenAfterClear = false, ...sheet }: FilterV2Props) {
  const filterGroups = usePart(query.state, state => state.filterGroups);
  const [edit] = useState(() => createFilterEdit([]));
  useEffect(() => edit.groups.change(filterGroups ?? []), [filterGroups, edit]);
  const close = () => sheet.bottomSheetModalRef.current?.forceClose();

  async function apply() {
    if (!(await edit.isComplete())) return;
    close();
    // If the filter's choices haven't loaded, there is nothing to apply, so the current filter stays.
    if (filterGroups) query.applyFilter(edit.groups.read());
  }

  return (
    <ListSheet
      {...sheet}
      onApply={() => void apply()}
      onClear={() => {
        if (!staysOpenAfterClear) close();
        query.clearFilter();
      }}
      scrollableContent={false}
      testID="filter-sheet"
      title={t('enquiryList.actions.filterBy')}
    >
      <LoadedFilter query={query}>
        <FilterContent edit={edit} />
      </LoadedFilter>
    </ListSheet>
  );
}
