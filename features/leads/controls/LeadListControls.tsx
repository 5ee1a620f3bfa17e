import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';
import { Keyboard, type StyleProp, type TextStyle } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { type LeadQuery } from '@/features/leads/query/leadQuery';
import { type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { EnquirySearchV2 } from './EnquirySearchV2';
import { FilterV2 } from './FilterV2';
import { type SortByOption, SortByModalV2 } from './SortByModalV2';

type LeadListControlsProps<Body extends object, Row extends { _id: string }, SortKey extends string> = {
  query: LeadQuery<Body, Row, SortKey>;
  searchLabel: string;
  /** The sort orders that the user can choose from. Without this prop, the list can't be sorted. */
  sortByList?: SortByOption<SortKey>[];
  sortSnapPoints?: string[];
  staysOpenAfterClear?: boolean;
  actionLabelTextStyle?: StyleProp<TextStyle>;
};

const filterStops = ['25%', '75%', '80%'];
const sortStops = ['50%'];

/** The controls above a list of leads, for search, date range, filter and order, with their sheets. */
export function LeadListControls<Body extends object, Row extends { _id: string }, SortKey extends string>({
  query,
  searchLabel,
  sortByList,
  sortSnapPoints = sortStops,
  staysOpenAfterClear = false,
  actionLabelTextStyle,
}: LeadListControlsProps<Body, Row, SortKey>) {
  const { search, sortBy, dateRange, filter } = usePart(query.state, state => state);
  const filterSheet = useRef<BottomSheetHandle>(null);
  const sortSheet = useRef<BottomSheetHandle>(null);
  const isFocused = useIsFocused();

  // Close the sheets when the user leaves the list or comes back to it. Don't close them when the network returns,
  // otherwise an unfinished choice would be lost.
  useEffect(() => {
    Keyboard.dismiss();
    filterSheet.current?.forceClose();
    sortSheet.current?.forceClose();
  }, [isFocused]);

  function openFilter() {
    filterSheet.current?.present();
    query.needFilterGroups();
  }

  return (
    <>
      <EnquirySearchV2
        {...dateRange}
        actionLabelTextStyle={actionLabelTextStyle}
        clearDateRange={query.clearDateRange}
        hideSortBy={!sortByList}
        isFilterApplied={Object.keys(filter).length > 0}
        onDateRangeChange={query.setDateRange}
        onFilterClick={openFilter}
        onSearchTextChange={query.changeSearch}
        openSortByModel={() => sortSheet.current?.present()}
        search={search}
        searchLabel={searchLabel}
      />
      <FilterV2
        bottomSheetModalRef={filterSheet}
        query={query}
        snapPoints={filterStops}
        staysOpenAfterClear={staysOpenAfterClear}
      />
      {sortByList && (
        <SortByModalV2
          bottomSheetModalRef={sortSheet}
          onApply={key => {
            sortSheet.current?.forceClose();
            query.applySort(key);
          }}
          onClear={() => {
            sortSheet.current?.forceClose();
            query.applySort();
          }}
          snapPoints={sortSnapPoints}
          sortByDetails={sortBy}
          sortByList={sortByList}
        />
      )}
    </>
  );
}
