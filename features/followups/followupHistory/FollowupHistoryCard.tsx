/*
 * Renders one entry of a follow-up history, with planned values beside actual ones. The planned
 * time is read from email_reminder_date and the actual time from created_at, while the next_ and
 * current_ fields hold the planned and actual mode and stage. Missing texts become a space, so
 * their labels stay in place. If the actual stage is a test drive, a button opens a dialog that
 * gets the same entry.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { TimelineEntry } from '@/features/followups/histories/TimelineEntry';
import { t } from '@/i18n/i18n';
import { type FollowupHistoryRow } from '@/services/zep/followupPairing';
import { Button } from '@/widgets/buttons/Button';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { space } from '@/widgets/theme/tokens';
import { type LabelledValue, LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';
import { TestDriveDetailsModal } from './TestDriveDetailsModal';

/** Returns a space for a missing value. A planned follow-up has no actual values until it takes place. */
const orBlank = (value: string | undefined) => value || ' ';
/**
 * Formats the time as it is written in the text, without shifting it to the device's time zone. A
 * missing or empty text gives a space, so the formatter never gets one.
 */
const moment = (text: string | undefined) =>
  text ? getFormattedDateTimeWithoutConvertingTimeZone(text, 'DATE_WITH_TIME') : ' ';
/**
 * Builds one cell of the grid. A planned follow-up that hasn't taken place still gets its actual
 * mode and stage cells, each with a space as the value.
 */
const pair = (label: string, value: string | undefined): LabelledValue => ({ label, value: orBlank(value) });

/**
 * The card is memoized and props are compared by reference. An entry that is changed in place
 * wouldn't be drawn again, so pass a new object instead.
 */
type FollowupHistoryCardProps = { entry: FollowupHistoryRow; isLast: boolean };

/** Shows a follow-up as it was planned and as it took place. */
export const FollowupHistoryCard = memo(function FollowupHistoryCard({
  entry,
  isLast,
}: FollowupHistoryCardProps) {
  // Each card keeps its own state. The dialog is mounted only while this is true, so the drives
  // are worked out when it opens and not for every card in the list.
  const [isDriveShown, setDriveShown] = useState(false);
  // Unlike the other values, the bank is left out completely when it is missing or switched off.
  // The name is therefore never empty where it is shown and needs no replacement by a space.
  const hasBank = !!entry.financier_name && isOn('BANK_APPROVAL');
  return (
    <TimelineEntry isLast={isLast} testID="followup-history-card">
      <View style={styles.card}>
        <View style={styles.planned}>
          <LabelValuePairVertical
            containerStyle={styles.moment}
            label={t('followUpsHistory.headings.plannedDateandTime')}
            value={moment(entry.email_reminder_date)}
          />
          <StatusChip status={entry.lead_status} statusId={entry.status} />
        </View>
        <LabelValuePairVertical
          label={t('followUpsHistory.headings.actualDateandTime')}
          value={moment(entry.created_at)}
        />
        <LabelValueGrid
          values={[
            pair(t('followUpsHistory.headings.plannedMode'), entry.next_followup_mode),
            pair(t('followUpsHistory.headings.actualMode'), entry.current_followup_mode),
            pair(t('followUpsHistory.headings.plannedStage'), entry.next_followup_stage),
            pair(t('followUpsHistory.headings.actualStage'), entry.current_followup_stage),
            pair(t('enquiryList.labels.salesExecutive'), entry.followup_owner_name),
            pair(t('myAccount.placeholders.designation'), entry.designation),
          ]}
        />
        {entry.current_followup_stage_id === Config.TEST_DRIVE_ID && (
          <Button
            buttonColorVariant="white-blue-border"
            buttonRounded="sm"
            onPress={() => setDriveShown(true)}
            testID="view-test-drive-details"
          >
            {t('followUpsHistory.headings.testDriveDetails')}
          </Button>
        )}
        <LabelValuePairVertical
          label={t('followUpsHistory.headings.remark')}
          value={orBlank(entry.comments)}
        />
        {hasBank && (
          <LabelValuePairVertical
            label={t('followUpsHistory.headings.bankName')}
            value={entry.financier_name}
          />
        )}
      </View>
      {isDriveShown && <TestDriveDetailsModal entry={entry} onClose={() => setDriveShown(false)} />}
    </TimelineEntry>
  );
});

/**
 * The planned time takes the width that the status chip leaves free, and flex-start keeps both at
 * the top when one of them is taller.
 */
const styles = StyleSheet.create({
  card: { gap: space.md },
  planned: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md },
  moment: { flex: 1 },
});
