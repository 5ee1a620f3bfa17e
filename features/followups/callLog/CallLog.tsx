import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { dayjs, getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { HistoryPage } from '@/features/followups/histories/HistoryPage';
import { t } from '@/i18n/i18n';
import { fetchCallLog } from '@/services/zep/followups';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { isAnswered } from '@/widgets/resource/resource';
import { ResourceView, ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { useResource } from '@/widgets/resource/useResource';
import { EmptyList } from '@/widgets/states/EmptyList';
import { Loader } from '@/widgets/states/Loader';
import { Divider } from '@/widgets/theme/Divider';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { groupByDate } from './callDays';

const shown = getFormattedDateTimeWithoutConvertingTimeZone;

function minutesBetween(assigned: string | undefined, firstCall: string | undefined): string {
  if (!assigned || !firstCall) return 'N/A';
  return `${dayjs(firstCall).diff(assigned, 'minute', true).toFixed(2)} min`;
}

/** Shows how soon the customer was called, and all calls since then. */
export function CallLog() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const lead = useResource(() => fetchEnquiryDetails(id));
  const calls = useResource(() => fetchCallLog(id));
  const isLeadAnswered = usePart(lead, isAnswered);
  const areCallsAnswered = usePart(calls, isAnswered);
  const assigned = usePart(lead, ({ data }) => data?.data.previous_lead_assigned_date);
  const firstCall = usePart(calls, ({ data }) => data?.call_logs_arr[0]);
  return (
    <HistoryPage testID="call-log">
      {isLeadAnswered && areCallsAnswered ? (
        <>
          <ResourceErrorNotice of={lead} />
          <FirstCall assigned={assigned} firstCall={firstCall} />
          <CardContainer containerStyle={styles.card} useView>
            <Text accessibilityRole="header" color={lightColors.primary} weight="bold">
              {t('callLog.headings.callHistory')}
            </Text>
            <Divider />
            <ResourceView of={calls}>{({ call_logs_arr: times }) => <Calls times={times} />}</ResourceView>
          </CardContainer>
        </>
      ) : (
        <Loader size="large" />
      )}
    </HistoryPage>
  );
}

/**
 * Shows when the lead was assigned, when the customer was first called, and how long that took. Data that couldn't be
 * loaded is shown as missing.
 */
function FirstCall({ assigned, firstCall }: { assigned?: string; firstCall?: string }) {
  return (
    <CardContainer containerStyle={styles.card} useView>
      {isOn('CALL_LEAD_ASSIGNED') && (
        <>
          <Fact label={t('callLog.headings.leadAssigned')} value={shown(assigned, 'DATE_WITH_TIME')} />
          <Divider />
        </>
      )}
      <Fact label={t('callLog.headings.firstCalled')} value={shown(firstCall, 'DATE_WITH_TIME')} />
      <Divider />
      {isOn('CALL_TIME_TAKEN') && (
        <Fact label={t('callLog.headings.timeTaken')} value={minutesBetween(assigned, firstCall)} />
      )}
    </CardContainer>
  );
}

function Calls({ times }: { times: string[] }) {
  if (times.length === 0) return <EmptyList />;
  return groupByDate(times).map(({ date, time }) => (
    <View key={date} style={styles.day} testID="call-day">
      <Text variant="h5">{date}</Text>
      {time.map((call, place) => (
        <Call isLast={place === time.length - 1} key={place} text={shown(call, 'TIME')} />
      ))}
    </View>
  ));
}

const Fact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.fact}>
    <View style={styles.badge}>
      <ExpoIcons color={lightColors.white} iconName="phone" iconSize={18} iconType="FeatherIcons" />
    </View>
    <View style={styles.texts}>
      <Text color={lightColors.primary} variant="h5" weight="bold">
        {label}
      </Text>
      <Text color={lightColors.grey4} variant="h5">
        {value}
      </Text>
    </View>
  </View>
);

/** One call in the call history. Dots below it lead to the next call of the same day. */
const Call = ({ text, isLast }: { text: string; isLast: boolean }) => (
  <View style={styles.call}>
    <View style={styles.marks}>
      <View style={styles.ring}>
        <View style={styles.dot} />
      </View>
      {!isLast && <View style={styles.dots} testID="call-dots" />}
    </View>
    <Text testID="call-time" variant="h5">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: space.md, padding: space.lg },
  fact: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  texts: { flex: 1, gap: space.sm },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: lightColors.primary,
  },
  day: { gap: space.md, paddingBottom: space.md },
  call: { flexDirection: 'row', gap: space.md, minHeight: 40 },
  marks: { alignItems: 'center', gap: space.sm },
  ring: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 9,
    borderColor: lightColors.primary,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: lightColors.primary },
  dots: { flexGrow: 1, borderLeftWidth: 2, borderStyle: 'dotted', borderColor: lightColors.primary },
});
