import { getFormattedDateTimeWithoutConvertingTimeZone as onItsOwnClock } from '@/core/dates/dates';
import { formatTimeToTotalMinutes } from '@/core/dates/durations';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { type FirstContact } from '@/features/enquiryDetails/firstContact';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { DetailBox, type DetailRow } from '@/widgets/cards/DetailBox';

type EnquiryStatusProps = { enquiryDetails: EnquiryRecord; details: EnquiryDetailsScreen };

export function EnquiryStatus({ enquiryDetails, details }: EnquiryStatusProps) {
  const firstContact = usePart(details.state, state => state.firstFollowupDateAndTime);
  return (
    <DetailBox
      rows={statusRows(enquiryDetails, firstContact)}
      testID="enquiry-status-section"
      title={t('enquiryDetails.headings.enquiryStatus')}
    />
  );
}

const onlineSources: (string | undefined)[] = [Config.WEB_ENQUIRY, Config.SOCIAL_ENQUIRY];

/**
 * Returns how long the customer waited for the first follow-up or call, or undefined if the enquiry didn't come in
 * online. In some markets, the back end measures this time.
 */
function timeToFirstContact({ lead_source_id, followup_TAT }: EnquiryRecord, firstContact?: FirstContact) {
  if (!onlineSources.includes(lead_source_id)) return undefined;
  if (isOn('ZEP_FOLLOWUP_TAT')) return formatTimeToTotalMinutes(followup_TAT);
  return firstContact && `${firstContact.diff} min`;
}

const moment = (text: string | undefined) => onItsOwnClock(text, 'DATE_WITH_TIME');
const momentIfAny = (text: string | undefined) => text && moment(text);

const statusRows = (enquiry: EnquiryRecord, firstContact?: FirstContact): DetailRow[] => [
  { label: t('enquiryDetails.headings.currentStatus'), value: enquiry.lead_status },
  {
    label: t('enquiryDetails.headings.bankName'),
    value: isOn('BANK_APPROVAL') && enquiry.financier_name,
    isOptional: true,
  },
  { label: t('enquiryDetails.headings.leadAssignedTo'), value: enquiry.owner_name, isOptional: true },
  {
    label: t('enquiryDetails.headings.leadAssignedDate'),
    value: momentIfAny(enquiry.previous_lead_assigned_date),
    isOptional: true,
  },
  {
    label: t('enquiryDetails.headings.firstFollowupDate'),
    value: momentIfAny(enquiry.first_followup_date_time),
    isOptional: true,
  },
  {
    label: t('enquiryDetails.headings.firstCallDate'),
    value: momentIfAny(enquiry.first_call_log),
    isOptional: true,
  },
  {
    label: t('enquiryDetails.headings.firstContact'),
    value: timeToFirstContact(enquiry, firstContact),
    isOptional: true,
  },
  { label: t('enquiryDetails.headings.lastActionDone'), value: enquiry.current_followup_stage },
  { label: t('enquiryDetails.headings.lastActionDate'), value: moment(enquiry.last_followup_date) },
  { label: t('enquiryDetails.headings.nextAction'), value: enquiry.next_followup_stage },
  {
    label: t('enquiryDetails.headings.nextActionDate'),
    value: moment(enquiry.email_reminder_date?.[0]),
  },
  { label: t('enquiryDetails.headings.leadType'), value: enquiry.business_type },
  {
    label: t('enquiryDetails.headings.preferredDateTime'),
    value: enquiry.preferred_date_time && preferredTime(enquiry.preferred_date_time),
    isOptional: true,
  },
  ...(isOn('CREATE_ENQUIRY_FINANCE_AVAILING')
    ? [
        {
          label: t('enquiryDetails.headings.financeAvailing'),
          value: t(enquiry.is_finance_adopted ? 'alertBox.yes' : 'alertBox.no'),
        },
      ]
    : []),
];

const preferredTime = (text: string) =>
  onItsOwnClock(
    text,
    isOn('PREFERRED_DATE_TIME_IN_AFTERNOON_BEFORENOON_FORMAT')
      ? 'AFTERNOON_BEFORENOON_DATE'
      : 'DATE_WITH_TIME',
  );
