import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calendar } from 'react-native-paper-dates';
import { dayjs } from '@/core/dates/dates';
import { Divider } from '@/widgets/theme/Divider';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { calendarLocale } from './dateFormats';
import { type DateMode, type DateSelection } from './dateSelection';
import { PickerTheme } from './PickerTheme';

type Props = DateSelection & {
  mode: DateMode;
  height: number;
  onSelect: (selection: DateSelection) => void;
};

/** The calendar of the date dialog: a vertical list of months, below the names of the weekdays. */
export function DateCalendar({ mode, fromDate, toDate, height, onSelect }: Props) {
  const [locale] = useState(calendarLocale);
  const [weekdays] = useState(() => weekdayNames(locale));
  // Remove the time from the start date: with the current time, the start would be later than a tapped end on the same
  // day.
  const start = fromDate && dayjs(fromDate).startOf('day').toDate();
  const common = { locale, startWeekOnMonday: true };

  return (
    <>
      <View style={styles.weekdays}>
        {weekdays.map(name => (
          <Text key={name} variant="h6" weight="bold" style={styles.weekday}>
            {name}
          </Text>
        ))}
      </View>
      <Divider />
      <View style={[styles.window, { height }]}>
        <View style={styles.months}>
          {/* The calendar scrolls to the chosen month only when it is mounted, so each month gets a new key. */}
          <PickerTheme key={dayjs(start).format('YYYY-MM')}>
            {mode === 'range' ? (
              <Calendar
                {...common}
                mode="range"
                startDate={start}
                endDate={toDate}
                onChange={({ startDate, endDate }) => onSelect({ fromDate: startDate, toDate: endDate })}
              />
            ) : (
              // Use "multiple" for a single date, too: in the library's own mode for single dates, the months are side
              // by side instead of in a vertical list.
              <Calendar
                {...common}
                mode="multiple"
                dates={start && [start]}
                onChange={({ datePressed }) => onSelect({ fromDate: datePressed })}
              />
            )}
          </PickerTheme>
        </View>
      </View>
    </>
  );
}

/** Returns the short names of the weekdays, from Monday to Sunday. */
function weekdayNames(locale: string): string[] {
  const format = new Intl.DateTimeFormat(locale, { weekday: 'short' });
  return Array.from({ length: 7 }, (_, day) => format.format(new Date(2024, 0, 1 + day)));
}

/**
 * Height of the library's row of weekday letters above the months. We hide this row, because our own row of weekdays is
 * already there.
 */
const LETTER_ROW_HEIGHT = 44;

const styles = StyleSheet.create({
  weekdays: { flexDirection: 'row' },
  weekday: { flex: 1, textAlign: 'center', paddingVertical: space.sm },
  window: { flexShrink: 1, overflow: 'hidden' },
  months: { flex: 1, marginTop: -LETTER_ROW_HEIGHT },
});
