import { StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { CardList } from '@/widgets/cards/CardList';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { cardFacts, type CardSource } from './cardFacts';
import { isNewLead, LeadName, leadTextColor } from './LeadName';
import { LeadScoreIndicator } from './LeadScoreIndicator';

type EnquiryCardProps = {
  item: LeadListItem;
  from?: CardSource;
  showLeadScore?: boolean;
  /** Hides the lead's number */
  isCardDisabled?: boolean;
  onCardPress?: () => void;
  /** The buttons to delete and to edit the lead are shown only if both callbacks are given. */
  onDeletePress?: () => void;
  onEditPress?: () => void;
  testID?: string;
};

/** The card of a lead in a list. */
export function EnquiryCard({
  item,
  from = 'ENQUIRY',
  showLeadScore = false,
  isCardDisabled = false,
  onCardPress,
  onDeletePress,
  onEditPress,
  testID = 'card',
}: EnquiryCardProps) {
  const isNew = from === 'ENQUIRY' && isNewLead(item);
  const score = showLeadScore && isOn('ENQUIRY_DETAILS_LEAD_SCORE_SECTION') ? item.lead_score : null;
  const hasScore = score !== null && score !== undefined;
  return (
    <CardList
      containerStyle={[styles.card, isNew ? styles.newCard : styles.seenCard]}
      onCardClick={onCardPress}
      testID={testID}
    >
      <View style={styles.header}>
        <View style={[styles.heading, hasScore ? styles.besideScore : globalStyles.fill]}>
          {!isCardDisabled && <LeadNumber number={item.enquiry_id} />}
          <LeadName isNew={isNew} lead={item} testID={`${testID}-name`} />
          <View style={styles.chips}>
            {item.duplicate === 1 && (
              <StatusChip status={t('enquiryList.labels.duplicate')} statusId="duplicate" />
            )}
            <StatusChip status={item.lead_status} statusId={item.status} testID={`${testID}-status`} />
          </View>
        </View>
        {hasScore && (
          <LeadScoreIndicator
            categoryLabel={item.score_category_label}
            score={score}
            scoreCategory={item.score_category}
          />
        )}
        {onDeletePress && onEditPress && (
          <View style={styles.buttons}>
            <Pressable
              accessibilityLabel={t('notifications.actions.delete')}
              onPress={onDeletePress}
              style={[styles.button, styles.deleteButton]}
              testID={`${testID}-delete`}
            >
              <SvgIcon color={lightColors.darkGrey} height={20} icon="DeleteIcon" width={20} />
            </Pressable>
            <Pressable
              accessibilityLabel={t('common.actions.edit')}
              onPress={onEditPress}
              style={[styles.button, styles.editButton]}
              testID={`${testID}-edit`}
            >
              <SvgIcon height={20} icon="EditWhite" width={20} />
            </Pressable>
          </View>
        )}
      </View>
      <LabelValueGrid valueColor={leadTextColor(isNew)} values={cardFacts(item, from)} />
    </CardList>
  );
}

const LeadNumber = ({ number = '' }: { number?: string }) => (
  <Text color={lightColors.grey5} testID="card-enquiry-id" variant="h6">
    {isOn('ENQUIRY_ID_IN_CARD') && t('enquiryList.labels.enquiryId')}
    {number}
  </Text>
);

const styles = StyleSheet.create({
  card: { gap: 10, padding: 14 },
  newCard: { backgroundColor: lightColors.white, borderColor: lightColors.grey7 },
  seenCard: { backgroundColor: lightColors.background7, borderColor: lightColors.grey10 },
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  besideScore: { width: '70%' },
  heading: { gap: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 6 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  deleteButton: { backgroundColor: lightColors.white, borderWidth: 1, borderColor: lightColors.grey7 },
  editButton: { backgroundColor: lightColors.primaryRed },
});
