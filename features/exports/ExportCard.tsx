import { StyleSheet, View } from 'react-native';
import { dayjs } from '@/core/dates/dates';
import { getTimeAgo, getTimeFromNow } from '@/core/dates/relativeTime';
import { t } from '@/i18n/i18n';
import { type LeadExportHistoryEntry } from '@/services/zep/exports';
import { CardList } from '@/widgets/cards/CardList';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { signal, space } from '@/widgets/theme/tokens';
import { getItemStatus, handleDownload, isExpired } from './exportHistory';

const fine = { textColor: signal.fine, backgroundColor: '#E5F6ED' };
const alert = { textColor: signal.alert, backgroundColor: '#FDEBEF' };

export function ExportCard({ entry }: { entry: LeadExportHistoryEntry }) {
  const status = getItemStatus(entry);
  const isReady = status === 'available';
  const { file_name: name, fromDate, toDate, link_expires_at: expiry } = entry;
  return (
    <CardList containerStyle={styles.card}>
      <View style={styles.line}>
        <Text numberOfLines={2} style={styles.title} weight="bold">
          {name || entry.reqId}
        </Text>
        <StatusChip status={t(`exportLeads.history.status.${status}`)} {...(isReady ? fine : alert)} />
      </View>
      {!!fromDate && !!toDate && <Fact icon="calendar-month">{`${fromDate}  →  ${toDate}`}</Fact>}
      <View style={styles.line}>
        <View style={styles.title}>
          {entry.submitted_on && <Fact icon="clock-outline">{getTimeAgo(entry.submitted_on)}</Fact>}
          {!!expiry && (
            <Fact color={isExpired(entry) ? signal.alert : undefined} icon="timer-sand">
              {isExpired(entry)
                ? `${t('exportLeads.history.expiredOn')} ${dayjs(expiry).format('DD/MM/YYYY HH:mm')}`
                : `${t('exportLeads.history.expiresIn')} ${getTimeFromNow(expiry)}`}
            </Fact>
          )}
        </View>
        <Pressable
          accessibilityLabel={t('exportLeads.labels.downloadReport')}
          disabled={!isReady}
          onPress={() => void handleDownload(entry)}
          style={[styles.download, !isReady && styles.waiting]}
          testID={`download-button-${entry._id}`}
        >
          <ExpoIcons
            color={isReady ? lightColors.primary : lightColors.grey5}
            iconName="download"
            iconSize={24}
            iconType="MaterialCommunityIcons"
          />
        </Pressable>
      </View>
    </CardList>
  );
}

type FactProps = { icon: string; color?: string; children: string };

const Fact = ({ icon, color = lightColors.grey4, children }: FactProps) => (
  <View style={styles.fact}>
    <ExpoIcons color={color} iconName={icon} iconSize={16} iconType="MaterialCommunityIcons" />
    <Text color={color} variant="h6">
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: space.sm, padding: 14 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.md },
  title: { flex: 1 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 3 },
  download: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.4 },
});
