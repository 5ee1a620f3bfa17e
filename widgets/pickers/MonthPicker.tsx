import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import {
  hideMonthPicker,
  hideYearPicker,
  showYearPicker,
  type MonthPickerDetails,
} from '@/core/store/dateTimePicker';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { t, type TextKey } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { ChoiceCell } from './ChoiceCell';
import { PickerWindow } from './PickerWindow';
import { wholeMonth } from './typedEntry';

const monthNames: TextKey[] = [
  'common.datepicker.january',
  'common.datepicker.february',
  'common.datepicker.march',
  'common.datepicker.april',
  'common.datepicker.may',
  'common.datepicker.june',
  'common.datepicker.july',
  'common.datepicker.august',
  'common.datepicker.september',
  'common.datepicker.october',
  'common.datepicker.november',
  'common.datepicker.december',
];

export function MonthPicker() {
  const request = useAppSelector(state => state.dateTimePicker.monthPickerDetails);
  const isAllowed = isOn('CALENDAR_AND_TIME_PICKER_ENABLE');
  return request.visible && isAllowed ? <MonthDialog {...request} /> : null;
}

function MonthDialog({
  month: firstMonth = new Date().getMonth(),
  year: firstYear = new Date().getFullYear(),
  onApply,
}: MonthPickerDetails) {
  const dispatch = useAppDispatch();
  const [month, setMonth] = useState(firstMonth);
  const [year, setYear] = useState(firstYear);

  const chooseYear = () =>
    dispatch(
      showYearPicker({
        visible: true,
        onApply: newYear => {
          setYear(newYear);
          dispatch(hideYearPicker());
        },
      }),
    );

  return (
    <PickerWindow
      name="month-picker"
      onCancel={() => dispatch(hideMonthPicker())}
      onApply={() => onApply(wholeMonth(new Date(year, month)))}
    >
      <View style={styles.header}>
        <ExpoIcons
          iconType="FontAwesome"
          iconName="angle-left"
          iconSize={18}
          color={lightColors.primaryRed}
          onPress={() => setYear(year - 1)}
          accessibilityLabel={String(year - 1)}
          testID="month-picker-year-decrease"
        />
        <Pressable onPress={chooseYear} style={styles.year} testID="month-picker-year-text">
          <Text weight="bold">{year}</Text>
          <ExpoIcons iconType="FontAwesome" iconName="calendar" iconSize={16} color={lightColors.primary} />
        </Pressable>
        <ExpoIcons
          iconType="FontAwesome"
          iconName="angle-right"
          iconSize={18}
          color={lightColors.primaryRed}
          onPress={() => setYear(year + 1)}
          accessibilityLabel={String(year + 1)}
          testID="month-picker-year-increase"
        />
      </View>
      <View style={styles.months}>
        {monthNames.map((name, index) => (
          <ChoiceCell
            key={name}
            value={index}
            label={t(name)}
            isChosen={index === month}
            width="33.33%"
            height={54}
            onChoose={setMonth}
            testID={`month-picker-month-${index}`}
          />
        ))}
      </View>
    </PickerWindow>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.lg,
  },
  year: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  months: { flexDirection: 'row', flexWrap: 'wrap' },
});
