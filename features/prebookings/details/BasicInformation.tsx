import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { callCustomer, mailCustomer } from '@/core/device/links';
import { concatenateName } from '@/core/people/people';
import { isMobile } from '@/core/settings/build';
import { isOn } from '@/core/settings/remoteSettings';
import { type PrebookingScreen } from '@/features/prebookings/list/prebookingSource';
import { t } from '@/i18n/i18n';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { Button } from '@/widgets/buttons/Button';
import { CircularButton } from '@/widgets/buttons/CircularButton';
import { HeadCard } from '@/widgets/cards/HeadCard';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { SvgIcon, type SvgIconName } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type LabelledValue, LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { mayBeConfirmed, mayCancelPrebooking, type SaleRecords } from './options/saleOptionRules';

type BasicInformationProps = SaleRecords & {
  screenType: PrebookingScreen;
  onCancelBookingClick: () => void;
  onConfirmBookingClick: () => void;
};

/** Shows the customer, the state of the sale, and the buttons that confirm or cancel a pre-booking. */
export function BasicInformation({ screenType, ...props }: BasicInformationProps) {
  const { prebookingDetails } = props;
  const { first_name, middle_name, last_name, model, lead_status, lead_source, status } = prebookingDetails;
  return (
    <HeadCard testID="prebooking-basic-information">
      <Text accessibilityRole="header" testID="prebooking-customer-name" variant="h2" weight="bold">
        {concatenateName(first_name, middle_name, last_name)}
      </Text>
      <View style={styles.modelRow}>
        <Text color={lightColors.grey4} style={styles.model}>
          {model || ' '}
        </Text>
        <StatusChip status={lead_status} statusId={status} testID="prebooking-status" />
        <StatusChip
          backgroundColor={lightColors.white}
          borderColor={lightColors.grey7}
          status={lead_source}
          textColor={lightColors.grey4}
        />
      </View>
      <LabelValueGrid values={factsOf(prebookingDetails, screenType)} />
      {isMobile && <Contacts {...prebookingDetails} />}
      {screenType === 'PREBOOKING' && <Decisions {...props} />}
    </HeadCard>
  );
}

function factsOf(record: PrebookingRecord, screenType: PrebookingScreen): LabelledValue[] {
  const owner = {
    label: t('enquiryDetails.headings.assignedTo'),
    value: record.owner_name || t('enquiryDetails.headings.unassigned'),
  };
  if (screenType === 'BOOKING' || isOn('SIMPLIFIED_PREBOOKING')) return [owner];
  return [
    owner,
    { label: t('enquiryDetails.headings.nextFollowUpMode'), value: record.next_followup_mode },
    {
      label: t('enquiryDetails.headings.nextFollowUpStage'),
      value: record.next_followup_stage,
      value2: record.email_reminder_date
        ? getFormattedDateTimeWithoutConvertingTimeZone(record.email_reminder_date, 'DATE_WITH_TIME')
        : 'N/A',
    },
  ];
}

const Contacts = ({ email, phone }: PrebookingRecord) => (
  <View style={styles.row}>
    {!!email && (
      <Contact
        icon="Mail"
        label={t('enquiryDetails.headings.email')}
        onClick={() => void mailCustomer(email)}
      />
    )}
    {!!phone && (
      <Contact
        icon="Call"
        label={t('enquiryDetails.headings.call')}
        onClick={() => void callCustomer(phone)}
      />
    )}
  </View>
);

const Contact = ({ icon, label, onClick }: { icon: SvgIconName; label: string; onClick: () => void }) => (
  <CircularButton
    accessibilityLabel={label}
    buttonColor={lightColors.primary}
    containerStyle={styles.contact}
    onClick={onClick}
    testID={`prebooking-${icon}`}
  >
    <SvgIcon color={lightColors.white} icon={icon} />
  </CircularButton>
);

const decisionLook = {
  buttonRounded: 'sm',
  fill: true,
  labelProps: { numberOfLines: 2, adjustsFontSizeToFit: true, variant: 'h5' },
  buttonStyle: { paddingHorizontal: space.sm },
} as const;

function Decisions({
  onCancelBookingClick,
  onConfirmBookingClick,
  ...records
}: Omit<BasicInformationProps, 'screenType'>) {
  const { prebookingDetails, enquiryDetails } = records;
  const isCancelOffered =
    isOn('PREBOOKING_CANCEL') && mayCancelPrebooking(prebookingDetails, enquiryDetails?.data);
  const isConfirmOffered = isOn('PREBOOKING_CONFIRM') && mayBeConfirmed(records);
  if (!isCancelOffered && !isConfirmOffered) return null;
  return (
    <View style={styles.row}>
      {isCancelOffered && (
        <Button
          {...decisionLook}
          buttonColorVariant="grey"
          onPress={onCancelBookingClick}
          testID="cancel-prebooking"
        >
          {t('preBookingDetails.actions.cancelPreBooking')}
        </Button>
      )}
      {isConfirmOffered && (
        <Button {...decisionLook} onPress={onConfirmBookingClick} testID="confirm-prebooking">
          {t('preBookingDetails.actions.confirmPreBooking')}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  modelRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.md },
  model: { flexGrow: 1 },
  row: { flexDirection: 'row', gap: space.md },
  contact: { width: 48 },
});
