import { StyleSheet, View } from 'react-native';
import { getFormatedDate } from '@/core/dates/dates';
import { usePart, type Watched } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { Divider } from '@/widgets/theme/Divider';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { type AddFollowupData } from './followupState';

/** Whom the follow-up is about. */
export function FollowupLead({ section }: { section: Watched<AddFollowupData> }) {
  const lead = usePart(section, state => state.enquiryDetails);
  if (!lead) return null;
  const name = [lead.first_name, lead.middle_name, lead.last_name].filter(Boolean).join(' ');
  return (
    <View style={styles.lead} testID="add-followup-lead">
      <Text variant="h5">{lead.enquiry_id}</Text>
      <View style={styles.row}>
        <Text style={globalStyles.textShrink} weight="bold">
          {name}
        </Text>
        <Text weight="bold">{lead.model}</Text>
      </View>
      <View style={styles.row}>
        <Text style={globalStyles.textShrink} variant="h5">
          {t('addFollowUps.headings.source')}{' '}
          <Text variant="h5" weight="bold">
            {lead.lead_source}
          </Text>
        </Text>
        <Text variant="h5">
          {t('addFollowUps.headings.dateCreated')}
          <Text variant="h5" weight="bold">
            {getFormatedDate(lead.submitted_on)}
          </Text>
        </Text>
      </View>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  lead: { gap: space.sm },
  row: { flexDirection: 'row', justifyContent: 'space-between', flexWrap: 'wrap', columnGap: space.md },
});
