import { StyleSheet, View } from 'react-native';
import { getFormatedDate } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { type DuplicateLead } from '@/core/store/app';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import { t } from '@/i18n/i18n';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { IconLabelValue } from '@/widgets/values/IconLabelValue';

/** Other enquiries of this customer, each with a link to its details. */
export function DuplicateLeadDetails({ details }: { details: EnquiryDetailsScreen }) {
  const duplicateLeadDetails = usePart(details.state, state => state.duplicateLeadDetails);
  if (!duplicateLeadDetails?.length) return null;
  return (
    <AccordianBox testID="enquiry-duplicates" title={t('enquiryDetails.headings.duplicateLeadDetails')}>
      {duplicateLeadDetails.map(lead => (
        <Duplicate key={lead._id} lead={lead} />
      ))}
    </AccordianBox>
  );
}

const Duplicate = ({ lead }: { lead: DuplicateLead }) => (
  <View style={styles.lead}>
    <View style={styles.heading}>
      <Text
        accessibilityRole="link"
        onPress={() => openEnquiryDetails(lead._id)}
        style={[globalStyles.textLink, styles.link]}
        testID="duplicate-lead-link"
        variant="h5"
      >
        {lead.enquiry_id}
      </Text>
      <StatusChip status={lead.lead_status} statusId={lead.status} />
    </View>
    <IconLabelValue label={t('enquiryDetails.headings.model')} value={lead.model} />
    <IconLabelValue
      label={t('enquiryDetails.headings.dateOfCreation')}
      value={getFormatedDate(lead.submitted_on)}
    />
    <IconLabelValue label={t('enquiryDetails.headings.assignedTo')} value={lead.owner_name} />
  </View>
);

const styles = StyleSheet.create({
  lead: { paddingVertical: space.md },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.md },
  link: { paddingVertical: space.md },
});
