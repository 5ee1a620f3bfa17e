import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { lightColors } from '@/widgets/theme/theme';
import { calendarHeight } from './calendarPlace';
import { DashboardCalanderWeb } from './DashboardCalanderWeb';

type CalendarProps = { refreshes: number };

/** Shows the calendar on the home screen. Its space is reserved from the start. */
export function AppointmentCalendar(props: CalendarProps) {
  const outlet = useAppSelector(state => state.auth.currentOutlet?._id);
  if (!isOn('CALENDAR_ON_MOBILE_DASHBOARD')) return null;
  return (
    <View style={[styles.place, { height: calendarHeight() }]}>
      <LazyCalendar key={outlet} {...props} />
    </View>
  );
}

/** Mounts the calendar only when the app is idle, because most people never use it. */
function LazyCalendar(props: CalendarProps) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const waiting = requestIdleCallback(() => setIsDue(true));
    return () => cancelIdleCallback(waiting);
  }, []);
  return isDue && <DashboardCalanderWeb {...props} />;
}

const styles = StyleSheet.create({
  place: {
    marginHorizontal: 20,
    marginTop: 20,
    borderWidth: 1,
    borderColor: lightColors.background3,
    borderRadius: 12,
  },
});
