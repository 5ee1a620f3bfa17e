import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { t } from '@/i18n/i18n';
import { Input } from '@/widgets/inputs/Input';
import { Divider } from '@/widgets/theme/Divider';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon, type SvgIconName } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { askForRange, type RangeOfList } from './askForRange';

type EnquirySearchV2Props = RangeOfList & {
  searchLabel: string;
  search?: string;
  onSearchTextChange: (text: string) => void;
  onFilterClick: () => void;
  isFilterApplied: boolean;
  openSortByModel?: () => void;
  hideSortBy?: boolean;
  actionLabelTextStyle?: StyleProp<TextStyle>;
};

/** The controls above a list of leads: the search, and buttons for the date range, the filter and the order. */
export function EnquirySearchV2({
  searchLabel,
  search = '',
  onSearchTextChange,
  onFilterClick,
  isFilterApplied,
  openSortByModel,
  hideSortBy = false,
  actionLabelTextStyle,
  ...range
}: EnquirySearchV2Props) {
  const isSearchOnly = useFeatureDisabled('ENQUIRY-LIST-DATE-FILTER-SORT-BY');

  return (
    <View>
      <Input
        accessibilityLabel={searchLabel}
        containerStyle={styles.search}
        onChangeText={onSearchTextChange}
        placeholder={searchLabel}
        returnKeyType="search"
        testID="enquiry-search-input"
        value={search}
      />
      {!isSearchOnly && (
        <View style={styles.actions}>
          <SearchAction
            icon="Calendar"
            label={t('common.datepicker.date')}
            labelStyle={actionLabelTextStyle}
            onPress={() => askForRange(range)}
            testID="enquiry-search-date"
          />
          <View style={styles.line} />
          <SearchAction
            icon="Filter"
            isMarked={isFilterApplied}
            label={t('enquiryList.actions.filter')}
            labelStyle={actionLabelTextStyle}
            onPress={onFilterClick}
            testID="enquiry-search-filter"
          />
          {!hideSortBy && (
            <>
              <View style={styles.line} />
              <SearchAction
                icon="Sort"
                label={t('enquiryList.actions.sort')}
                labelStyle={actionLabelTextStyle}
                onPress={openSortByModel}
                testID="enquiry-search-sort"
              />
            </>
          )}
        </View>
      )}
      <Divider style={[styles.end, isSearchOnly && styles.belowSearch]} />
    </View>
  );
}

type SearchActionProps = {
  icon: SvgIconName;
  label: string;
  labelStyle: StyleProp<TextStyle>;
  onPress?: () => void;
  isMarked?: boolean;
  testID: string;
};

const SearchAction = ({ icon, label, labelStyle, onPress, isMarked = false, testID }: SearchActionProps) => (
  <Pressable onPress={onPress} style={styles.action} testID={testID}>
    <SvgIcon height={20} icon={icon} width={20} />
    <Text style={labelStyle} variant="h5">
      {label}
    </Text>
    {isMarked && <View style={globalStyles.dot()} testID={`${testID}-applied`} />}
  </Pressable>
);

const styles = StyleSheet.create({
  search: { paddingVertical: 0 },
  actions: { flexDirection: 'row', alignItems: 'center', paddingTop: 4 },
  action: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
  },
  line: { width: 1, height: 20, backgroundColor: lightColors.background3 },
  end: { marginVertical: 0 },
  belowSearch: { marginTop: 10 },
});
