import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFormatedDate } from '@/core/dates/dates';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { isNewLead, LeadName, leadTextColor } from '@/features/leads/card/LeadName';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';

/** A lead to follow up, with the time of its follow-up beside it. */
export const RenderScheduledTaskList = memo(function RenderScheduledTaskList({
  item,
}: {
  item: LeadListItem;
}) {
  const isLocked = useFeatureDisabled('DASHBOARD-SCHEDULED-TASKS-LIST');
  const [reminder] = item.email_reminder_date ?? [];
  return (
    <View style={styles.row} testID="dashboard-scheduled-task">
      <View style={styles.time}>
        {/* Reminders are wall-clock times, so their time zone is ignored. */}
        <Text variant="h5" weight="bold">
          {getFormatedDate(reminder, 'DATE', true)}
        </Text>
        <Text color={lightColors.grey3} variant="h5">
          {getFormatedDate(reminder, 'TIME', true)}
        </Text>
        <View style={styles.line} />
      </View>
      <TaskCard item={item} />
      {isLocked && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
    </View>
  );
});

function TaskCard({ item }: { item: LeadListItem }) {
  const isNew = isNewLead(item);
  const isAppointment = item.is_appointment === 1;
  return (
    <CardContainer
      containerStyle={[styles.card, isNew ? styles.newCard : styles.seenCard]}
      onCardClick={() => openEnquiryDetails(item._id)}
    >
      <View style={styles.heading}>
        <Text color={lightColors.grey3} variant="h6">
          {item.enquiry_id}
        </Text>
        <LeadName isNew={isNew} lead={item} />
      </View>
      <View style={styles.chips}>
        <StatusChip status={item.lead_status} statusId={item.status} />
        <StatusChip
          status={t(isAppointment ? 'dashboard.headings.appointment' : 'dashboard.headings.followup')}
          statusId={isAppointment ? 'appointment' : 'followup'}
        />
      </View>
      <LabelValueGrid
        valueColor={leadTextColor(isNew)}
        values={[
          { label: t('dashboard.headings.model'), value: item.model },
          { label: t('dashboard.headings.nextStage'), value: item.next_followup_stage },
        ]}
      />
    </CardContainer>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingTop: 12 },
  time: { width: 84, gap: 2 },
  line: {
    flex: 1,
    width: 1,
    marginTop: 6,
    marginLeft: 8,
    backgroundColor: lightColors.background3,
  },
  card: { flex: 1, width: 'auto', gap: 10, marginVertical: 0, padding: 14, borderRadius: 12 },
  newCard: { borderWidth: 1, borderColor: lightColors.background3 },
  seenCard: { backgroundColor: lightColors.background7 },
  heading: { gap: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  /** Covers the locked card and blocks taps on it */
  veil: { backgroundColor: lightColors.background, opacity: 0.6 },
});
