import { StyleSheet, View } from 'react-native';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { type DashboardData } from '@/core/store/dashboardScreen';
import { t } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type FollowupCard, followupCards } from './followupCards';
import { UploadProgress } from './UploadProgress';

type FollowupDueVsDoneProps = {
  dashboardData: DashboardData;
  followUpDay: Date;
  /** Enquiries to follow up on that day. */
  dueOnDay: number;
};

export function FollowupDueVsDone({ dashboardData, followUpDay, dueOnDay }: FollowupDueVsDoneProps) {
  const cards = followupCards(followUpDay, dueOnDay, dashboardData);
  if (cards.length === 0) return null;
  return (
    <View style={styles.panel}>
      <View style={styles.cards}>
        {cards.map(card => (
          <DueVsDoneCard card={card} key={card.testID} />
        ))}
      </View>
      <UploadProgress />
    </View>
  );
}

function DueVsDoneCard({ card }: { card: FollowupCard }) {
  const isLocked = useFeatureDisabled('DASHBOARD-FOLLOWUP-DUE-VS-DONE');
  return (
    <Pressable
      disabled={isLocked}
      onPress={card.onPress}
      style={[styles.card, isLocked && styles.locked]}
      testID={card.testID}
    >
      <View style={styles.counts}>
        <Count
          color={card.due > 0 ? lightColors.lightRed : lightColors.green}
          count={card.due}
          label={t('dashboard.headings.due')}
        />
        <Text fontSize={26} weight="bold">
          -
        </Text>
        <Count color={lightColors.green} count={card.done} label={t('dashboard.headings.done')} />
      </View>
      <View style={styles.title}>
        <View style={styles.icon}>
          <ExpoIcons color={lightColors.white} {...card.icon} iconSize={13} />
        </View>
        <Text numberOfLines={1} style={styles.titleText} variant="h6">
          {t(card.title)}
        </Text>
      </View>
      <View style={styles.arrow}>
        <ExpoIcons iconName="arrow-up-right" iconSize={16} iconType="FeatherIcons" />
      </View>
    </Pressable>
  );
}

const Count = ({ label, count, color }: { label: string; count: number; color: string }) => (
  <View style={styles.count}>
    <Text color={lightColors.grey3} numberOfLines={1} variant="h6">
      {label}
    </Text>
    <Text adjustsFontSizeToFit color={color} fontSize={26} numberOfLines={1} weight="bold">
      {count}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: 16, paddingHorizontal: 20, paddingVertical: 8 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  card: {
    flex: 1,
    minWidth: 150,
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: lightColors.background7,
  },
  locked: { opacity: 0.3 },
  counts: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  count: { flexShrink: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  titleText: { flex: 1 },
  icon: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: lightColors.primary,
  },
  arrow: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: lightColors.white,
  },
});
