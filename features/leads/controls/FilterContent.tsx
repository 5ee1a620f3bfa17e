import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { t } from '@/i18n/i18n';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { RadioButton } from '@/widgets/inputs/RadioButton';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type WholeGroup } from './filterChoices';

type HandleFilterChange = (groupIndex: number, elementIndex: number, wholeGroup?: WholeGroup) => void;

type FilterContentProps = { group: FilterGroup; index: number; handleFilterChange: HandleFilterChange };

/** One group of the filter sheet. */
export const FilterContent = memo(function FilterContent({
  group,
  index,
  handleFilterChange,
}: FilterContentProps) {
  const { filterElements, filterName, isRadio, key } = group;
  const selected = filterElements.filter(element => element.isSelected).length;
  const isAllSelected = selected === filterElements.length;
  const Choice = isRadio ? RadioButton : CheckBox;
  return (
    <AccordianBox
      badge={selected > 0 && <SelectedCount count={selected} />}
      testID={`filter-${key}`}
      title={filterName}
    >
      <View style={styles.choices}>
        {!isRadio && (
          <CheckBox
            checked={isAllSelected}
            label={t('common.actions.selectAll')}
            labelProps={labelProps}
            setChecked={() => handleFilterChange(index, 0, isAllSelected ? 'clearAll' : 'selectAll')}
            testID={`filter-${key}-all`}
          />
        )}
        {filterElements.map(({ _id, name, isSelected }, elementIndex) => (
          <Choice
            checked={isSelected}
            key={_id}
            label={name}
            labelProps={labelProps}
            pressableStyle={styles.label}
            setChecked={() => handleFilterChange(index, elementIndex)}
            testID={`filter-${key}-${_id}`}
          />
        ))}
      </View>
    </AccordianBox>
  );
});

const SelectedCount = ({ count }: { count: number }) => (
  <View style={globalStyles.circleRound({ width: 24 })}>
    <Text color={lightColors.white} variant="h6">
      {count}
    </Text>
  </View>
);

const labelProps = { variant: 'h5', numberOfLines: 2, adjustsFontSizeToFit: true } as const;

const styles = StyleSheet.create({
  choices: { paddingBottom: 8 },
  label: { flex: 1 },
});
