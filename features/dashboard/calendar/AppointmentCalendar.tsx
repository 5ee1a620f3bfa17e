import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';
import { lightColors } from '@/widgets/theme/theme';
import { calendarHeight } from './calendarPlace';

type CalendarProps = { refreshes: number };

/**
 * Reserves the calendar's space on the home screen. The calendar's code is loaded only when the app is idle, because
 * most people never use the calendar.
 */
export function AppointmentCalendar(props: CalendarProps) {
  const outlet = useAppSelector(state => state.auth.currentOutlet?._id);
  if (!isOn('CALENDAR_ON_MOBILE_DASHBOARD')) return null;
  return (
    <View style={[styles.place, { height: calendarHeight() }]}>
      <LazyCalendar key={outlet} {...props} />
    </View>
  );
}

function LazyCalendar(props: CalendarProps) {
  const [Calendar, setCalendar] = useState<ComponentType<CalendarProps>>();
  const [isMissing, setIsMissing] = useState(false);

  // In a browser, the code is a separate file, which may fail to load on a bad network.
  const load = () =>
    import('./DashboardCalanderWeb').then(
      ({ DashboardCalanderWeb }) => setCalendar(() => DashboardCalanderWeb),
      () => setIsMissing(true),
    );
  useEffect(() => {
    const waiting = requestIdleCallback(() => void load());
    return () => cancelIdleCallback(waiting);
  }, []);

  if (Calendar) return <Calendar {...props} />;
  return (
    isMissing && (
      <LoadErrorNotice onRetry={load} style={styles.missing} text={t('common.errors.somethingWrong')} />
    )
  );
}

const styles = StyleSheet.create({
  place: {
    marginHorizontal: 20,
    marginTop: 20,
    borderWidth: 1,
    borderColor: lightColors.background3,
    borderRadius: 12,
  },
  missing: { margin: 12 },
});
