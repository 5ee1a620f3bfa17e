import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { concatenateName } from '@/core/people/people';
import { usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { type ConsentDetails } from '@/features/enquiryDetails/enquiryDetailsState';
import { type EnquiryOption, type EnquiryOptionItem } from '@/features/enquiryDetails/options/optionEntries';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { Button } from '@/widgets/buttons/Button';
import { HeadCard } from '@/widgets/cards/HeadCard';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { type LabelledValue, LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { ConsentAndContact } from './ConsentAndContact';
import { StatusDecision } from './StatusDecision';

type BasicInformationProps = { enquiryDetails: EnquiryRecord; details: EnquiryDetailsScreen };

/** Shows the customer, the state of the enquiry, and buttons for the most frequent actions. */
export function BasicInformation({ enquiryDetails, details }: BasicInformationProps) {
  const consentDetails = usePart(details.state, state => state.consentDetails);
  const areConsentsKnown = usePart(details.state, state => state.areConsentsKnown);
  const shortcutEntries = usePart(details.state, state => state.shortcutEntries);
  const { first_name, middle_name, last_name, model, lead_status, status } = enquiryDetails;
  return (
    <HeadCard testID="enquiry-basic-information">
      <Text accessibilityRole="header" testID="enquiry-customer-name" variant="h2" weight="bold">
        {concatenateName(first_name, middle_name, last_name)}
      </Text>
      <View style={styles.modelRow}>
        <Text>{model || ' '}</Text>
        <StatusChip status={lead_status} statusId={status} testID="enquiry-status" />
      </View>
      <LabelValueGrid
        values={[
          ...factsOf(enquiryDetails),
          {
            label: t('enquiryDetails.headings.consentGivenFor'),
            value: consentText(consentDetails),
            isMuted: !areConsentsKnown,
          },
        ]}
      />
      <ConsentAndContact consentDetails={consentDetails} enquiryDetails={enquiryDetails} />
      {shortcutEntries.map(entry => (
        <ShortcutButton entry={entry} key={entry.testID} onPress={details.onOptionDialogMenuClick} />
      ))}
      <StatusDecision details={details} status={status} />
    </HeadCard>
  );
}

type Entry = { entry: EnquiryOptionItem; onPress: (module: EnquiryOption) => void };

/** A button for a frequent action. Pressing a locked one shows why it is locked. */
const ShortcutButton = ({ entry, onPress }: Entry) => (
  <Button
    buttonColorVariant="primaryRed"
    buttonRounded="sm"
    onPress={() =>
      entry.isDisable ? toast.warning(t('common.errors.followupDueWarning')) : onPress(entry.module)
    }
    scaledPressable
    style={entry.isDisable && styles.locked}
    testID={entry.testID}
  >
    {entry.label}
  </Button>
);

const givenUp: (string | undefined)[] = [Config.REQ_LOST_ID, Config.LOST_ID];

const consentText = ({ email, phone }: ConsentDetails) => {
  if (email && phone) return t('enquiryDetails.headings.callAndEmail');
  if (email) return t('enquiryDetails.headings.email');
  return phone && t('enquiryDetails.headings.call');
};

const factsOf = (enquiry: EnquiryRecord): LabelledValue[] => [
  {
    label: t('enquiryDetails.headings.assignedTo'),
    value: enquiry.owner_name || t('enquiryDetails.headings.unassigned'),
  },
  { label: t('enquiryDetails.headings.nextFollowUpMode'), value: enquiry.next_followup_mode },
  givenUp.includes(enquiry.status)
    ? { label: t('enquiryDetails.headings.requestToLostReason'), value: enquiry.status_reason }
    : {
        label: t('enquiryDetails.headings.nextFollowUpStage'),
        value: enquiry.next_followup_stage,
        value2: nextFollowupTime(enquiry),
      },
];

const nextFollowupTime = ({ email_reminder_date: reminders }: EnquiryRecord) =>
  getFormattedDateTimeWithoutConvertingTimeZone(reminders?.[0], 'DATE_WITH_TIME');

const styles = StyleSheet.create({
  modelRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.md },
  locked: { opacity: 0.4 },
});
