import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { AccordianHeader } from '@/widgets/cards/AccordianHeader';
import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type createFilterEdit } from './filterEdit';
import { type FilterHeaderProps, FilterList } from './FilterList';

/** The content of the filter sheet: groups of choices, such as the lead sources. */
export const FilterContent = ({ edit }: { edit: ReturnType<typeof createFilterEdit> }) => (
  <>
    <ResourceErrorNotice of={edit.teams} />
    <View style={globalStyles.fill}>
      <LoadingWrapper loading={usePart(edit.teams, teams => teams.isLoading)}>
        <FilterList
          groups={edit.groups}
          handleFilterChange={edit.handleFilterChange}
          Header={CountedGroup}
          offersAll
          renderScrollComponent={useBottomSheetScrollableCreator()}
          testID="filter-groups"
        />
      </LoadingWrapper>
    </View>
  </>
);

function CountedGroup({ group: { key, filterName, filterElements }, ...header }: FilterHeaderProps) {
  const selected = filterElements.filter(element => element.isSelected).length;
  return (
    <AccordianHeader
      {...header}
      badge={selected > 0 && <SelectedCount count={selected} />}
      testID={`filter-${key}`}
      title={filterName}
    />
  );
}

const SelectedCount = ({ count }: { count: number }) => (
  <View style={globalStyles.circleRound({ width: 24 })}>
    <Text color={lightColors.white} variant="h6">
      {count}
    </Text>
  </View>
);
