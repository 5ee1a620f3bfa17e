import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { concatenateName } from '@/core/people/people';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { CardList } from '@/widgets/cards/CardList';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';

/** The card of a lead that somebody asks to mark as lost, with the reason. */
export const CardDetails = ({ item }: { item: LeadListItem }) => (
  <CardList
    containerStyle={styles.card}
    onCardClick={() => openEnquiryDetails(item._id)}
    testID="request-to-lost-card"
  >
    <Text color={lightColors.grey5} variant="h6">
      {item.enquiry_id}
    </Text>
    <Text weight="bold">{concatenateName(item.first_name, item.middle_name, item.last_name)}</Text>
    <View style={styles.chips}>
      {item.duplicate === 1 && <StatusChip status={t('enquiryList.labels.duplicate')} statusId="duplicate" />}
      <StatusChip status={item.lead_status} statusId={item.status} />
    </View>
    <LabelValueGrid
      values={[
        {
          label: t('enquiryList.labels.enquiryDate'),
          value: getFormattedDateTimeWithoutConvertingTimeZone(item.submitted_on),
        },
        { label: t('enquiryList.labels.source'), value: item.lead_source },
        { label: t('enquiryList.labels.model'), value: item.model },
        { label: t('enquiryList.labels.noOfFollowUp'), value: String(item.followup_count ?? 0) },
        { label: t('enquiryList.labels.enquiryMode'), value: item.lead_mode },
        { label: t('enquiryList.labels.salesExecutive'), value: item.owner_name },
      ]}
    />
    <LabelValuePairVertical
      containerStyle={styles.reason}
      label={t('addFollowUps.placeholders.requestToLostReasons')}
      value={item.status_reason}
      valueProps={{ numberOfLines: 2 }}
    />
  </CardList>
);

const styles = StyleSheet.create({
  card: { gap: space.md, padding: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  reason: { gap: 2 },
});
