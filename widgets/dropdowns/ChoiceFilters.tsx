import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { SearchBox } from './SearchBox';
import { type Choices } from './useChoices';

type ChoiceFiltersProps<Item extends OptionItem> = {
  choices: Choices<Item>;
  searchEnable: boolean;
  multiSelect: boolean;
  hideSelectAll: boolean;
  useBottomSheetInput?: boolean;
};

/** Shows the search box above a drop-down's list and, if several rows can be chosen, the check box that selects all. */
export function ChoiceFilters<Item extends OptionItem>({
  choices,
  searchEnable,
  multiSelect,
  hideSelectAll,
  useBottomSheetInput,
}: ChoiceFiltersProps<Item>) {
  return (
    <>
      {searchEnable && (
        <SearchBox
          placeholder={t('common.actions.search')}
          searchText={choices.searchText}
          onSearchChange={choices.onSearchChange}
          useBottomSheetInput={useBottomSheetInput}
          testID="dropdown-search-input"
        />
      )}
      {multiSelect && !hideSelectAll && (
        <CheckBox
          checked={choices.isAllSelected}
          setChecked={choices.handleSelectAll}
          label={t('common.actions.selectAll')}
          labelProps={{ variant: 'h4' }}
          testID="dropdown-select-all"
        />
      )}
    </>
  );
}
