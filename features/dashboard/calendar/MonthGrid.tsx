import { StyleSheet, View } from 'react-native';
import { dayjs, isTodayDate } from '@/core/dates/dates';
import { weekdays } from '@/features/dashboard/weekdays';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { AppointmentBlock } from './AppointmentBlock';
import { type Appointment } from './appointments';
import { weeksOfMonth } from './calendarDays';

const SHOWN_PER_DAY = 2;

type MonthGridProps = {
  /** Any day of the month */
  day: string;
  appointments: Map<string, Appointment[]>;
  onOpen: (appointment: Appointment) => void;
  onOpenDay: (day: string) => void;
};

export function MonthGrid({ day: dayOfMonth, appointments, onOpen, onOpenDay }: MonthGridProps) {
  const [sunday, ...others] = weekdays;
  return (
    <>
      <View style={styles.week}>
        {[...others, sunday].map(weekday => (
          <Text color={lightColors.grey2} key={weekday} style={styles.weekday} variant="h7">
            {weekday && t(weekday)}
          </Text>
        ))}
      </View>
      {weeksOfMonth(dayOfMonth).map(week => (
        <View key={week[0]} style={[styles.week, styles.fill]}>
          {week.map(day => {
            const ofDay = appointments.get(day) ?? [];
            const hidden = ofDay.length - SHOWN_PER_DAY;
            return (
              <View key={day} style={styles.day} testID={`calendar-day-${day}`}>
                <Text color={colorOf(day, dayOfMonth)} style={styles.date} variant="h6" weight="bold">
                  {dayjs(day).date()}
                </Text>
                {ofDay.slice(0, SHOWN_PER_DAY).map(appointment => (
                  <AppointmentBlock
                    appointment={appointment}
                    key={appointment._id}
                    onOpen={onOpen}
                    style={styles.appointment}
                  />
                ))}
                {hidden > 0 && (
                  <Text
                    accessibilityRole="button"
                    numberOfLines={1}
                    onPress={() => onOpenDay(day)}
                    style={styles.more}
                    testID="calendar-more"
                    variant="h7"
                    weight="bold"
                  >
                    {`+${hidden} ${t('dashboard.headings.more')}`}
                  </Text>
                )}
              </View>
            );
          })}
        </View>
      ))}
    </>
  );
}

function colorOf(day: string, dayOfMonth: string): string {
  if (isTodayDate(day)) return lightColors.primaryRed;
  return dayjs(day).isSame(dayOfMonth, 'month') ? lightColors.typography : lightColors.grey5;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  week: { flexDirection: 'row', borderTopWidth: 1, borderColor: lightColors.background3 },
  weekday: { flex: 1, paddingVertical: 6, textAlign: 'center' },
  day: { flex: 1, gap: 2, borderLeftWidth: 1, borderColor: lightColors.background3, overflow: 'hidden' },
  date: { paddingVertical: 2, textAlign: 'center' },
  appointment: { height: 20, marginHorizontal: 1 },
  more: { paddingVertical: 4, textAlign: 'center' },
});
