import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { type LabelledValue } from '@/widgets/values/LabelValueGrid';

/** The kind of list that a card is in. */
export type CardSource = 'ENQUIRY' | 'DRAFT' | 'DRAFT_QUOTATION';

/** Returns a dash for a missing field. An empty field stays empty, and the card then shows "N/A". */
const orDash = (text: string | undefined) => text ?? '-';

const creationDay = (lead: LeadListItem, testID: string): LabelledValue => ({
  label: t('enquiryList.labels.enquiryDate'),
  value: getFormattedDateTimeWithoutConvertingTimeZone(lead.submitted_on),
  testID,
});

export const cardFacts = (lead: LeadListItem, from: CardSource): LabelledValue[] =>
  from === 'DRAFT_QUOTATION' ? quotationFacts(lead) : enquiryFacts(lead, from);

const enquiryFacts = (lead: LeadListItem, from: CardSource): LabelledValue[] => [
  creationDay(lead, 'enquiry-card-date'),
  {
    label: t('enquiryList.labels.source'),
    value: orDash(lead.lead_source),
    testID: 'enquiry-card-source',
  },
  ...(from === 'ENQUIRY' && isOn('UTM_SOURCE_FOR_ENQUIRY_CARD')
    ? [
        {
          label: t('enquiryDetails.headings.utmSource'),
          value: orDash(lead.utm_source),
          testID: 'enquiry-card-utm-source',
        },
      ]
    : []),
  { label: t('enquiryList.labels.model'), value: orDash(lead.model), testID: 'enquiry-card-model' },
  {
    label: t('enquiryList.labels.nextFollowUp'),
    value: getFormattedDateTimeWithoutConvertingTimeZone(lead.email_reminder_date?.[0], 'DATE_WITH_TIME'),
    testID: 'enquiry-card-next-follow-up',
  },
  {
    label: t('enquiryList.labels.nextStage'),
    value: orDash(lead.next_followup_stage),
    testID: 'enquiry-card-next-stage',
  },
  {
    label: t('enquiryList.labels.noOfFollowUp'),
    value: String(lead.followup_count ?? 0),
    testID: 'enquiry-card-no-of-follow-up',
  },
  { label: t('enquiryList.labels.enquiryMode'), value: orDash(lead.lead_mode), testID: 'enquiry-card-mode' },
  {
    label: t('enquiryList.labels.salesExecutive'),
    value: orDash(lead.owner_name),
    testID: 'enquiry-card-sales-executive',
  },
];

const quotationFacts = (lead: LeadListItem): LabelledValue[] => [
  creationDay(lead, 'quotation-card-date'),
  {
    label: t('createEnquiry.vehicleInformation.placeholders.color'),
    value: orDash(lead.color),
    testID: 'quotation-card-color',
  },
  { label: t('enquiryList.labels.model'), value: orDash(lead.model), testID: 'quotation-card-model' },
  {
    label: t('createEnquiry.vehicleInformation.placeholders.variant'),
    value: orDash(lead.variant),
    testID: 'quotation-card-variant',
  },
];
