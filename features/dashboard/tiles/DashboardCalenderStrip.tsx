import { StyleSheet, View } from 'react-native';
import { formatDateTimeTimezone } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { isOn } from '@/core/settings/remoteSettings';
import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { WeekStrip } from './WeekStrip';

/** Lets the user choose the day whose follow-ups are shown. */
export function DashboardCalenderStrip({ dashboard }: { dashboard: DashboardScreen }) {
  const followUpDay = usePart(dashboard.state, state => state.followUpDay);
  const isLocked = useFeatureDisabled('DASHBOARD-CALENDAR-STRIP');
  const isUsed = isOn('ENQUIRY_FOLLOWUP_DUE_VS_DONE') || isOn('PRE_BOOKING_FOLLOWUP_DUE_VS_DONE');
  if (!isUsed) return null;
  return (
    <View style={styles.place} testID="dashboard-calender-strip">
      <WeekStrip chosenDay={followUpDay} onChoose={day => void dashboard.onFollowupDateChange(day)} />
      <View style={styles.date}>
        <Text testID="dashboard-calender-strip-selected-date" variant="h5">
          {formatDateTimeTimezone(followUpDay, 'dddd, MMMM DD, YYYY')}
        </Text>
        <ExpoIcons iconName="calendar" iconSize={16} iconType="FeatherIcons" />
      </View>
      {isLocked && <View style={[StyleSheet.absoluteFill, styles.cover]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { gap: 8, paddingVertical: 12 },
  date: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  /** Covers the locked strip and blocks touches on it */
  cover: { backgroundColor: lightColors.background, opacity: 0.6 },
});
