import { isPrivateType } from '@/core/people/customers';
import { generateStarForTextPrivacy } from '@/core/people/people';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { getFullAddress } from '@/core/values/addressText';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { Divider } from '@/widgets/theme/Divider';
import { IconLabelValue } from '@/widgets/values/IconLabelValue';
import { IconText } from '@/widgets/values/IconText';

type PersonalInformationProps = { enquiryDetails: EnquiryRecord; details: EnquiryDetailsScreen };

/**
 * Shows the customer's data. The phone number and email address are replaced with stars until the customer has agreed
 * to be contacted by phone or email.
 */
export function PersonalInformation({ enquiryDetails, details }: PersonalInformationProps) {
  const { phone, email } = usePart(details.state, state => state.consentDetails);
  const masked = (text: string | undefined, isAllowed: boolean) =>
    (isAllowed && text) || generateStarForTextPrivacy(text);
  return (
    <AccordianBox testID="enquiry-personal" title={t('enquiryDetails.headings.personalInformation')}>
      <IconText icon="phone" testID="enquiry-phone" text={masked(enquiryDetails.Phone, phone)} />
      <IconText icon="mail" testID="enquiry-mail" text={masked(enquiryDetails.Email, email)} />
      <Divider />
      <IconText icon="map-pin" testID="enquiry-map-pin" text={getFullAddress(enquiryDetails)} />
      <Divider />
      {factsOf(enquiryDetails).map(([icon, label, value]) => (
        <IconLabelValue icon={icon} key={label} label={label} showOnlyIfValueIsAvailable value={value} />
      ))}
    </AccordianBox>
  );
}

type Fact = [icon: string, label: string, value: string | undefined];

function factsOf(enquiry: EnquiryRecord): Fact[] {
  return [
    ['user-check', t('enquiryDetails.headings.customerType'), enquiry.customer_type],
    ...(isPrivateType(enquiry.customer_type_id) ? [] : companyFacts(enquiry)),
    ['briefcase', t('enquiryDetails.headings.profession'), professionOf(enquiry)],
    ['briefcase', t('enquiryDetails.headings.subProfession'), enquiry.sub_profession_name],
    ['briefcase', t('enquiryDetails.headings.source'), enquiry.lead_source],
    ['briefcase', t('createEnquiry.personalInformation.placeholders.subSource'), enquiry.lead_sub_source],
    ['briefcase', t('enquiryDetails.headings.utmSource'), enquiry.utm_source],
    [
      'briefcase',
      t('enquiryDetails.headings.event'),
      enquiry.lead_source_id === Config.EVENT_SUB_SOURCE_ID ? enquiry.lead_source_event_name : undefined,
    ],
  ];
}

const companyFacts = (enquiry: EnquiryRecord): Fact[] => [
  ['user-check', t('preBookingDetails.headings.representativeRole'), enquiry.representative_role],
  ['user-check', t('preBookingDetails.headings.representativeName'), enquiry.representative_name],
  [
    'user-check',
    t('preBookingDetails.headings.companyType'),
    isOn('COMPANY_TYPE') ? enquiry.company_type : undefined,
  ],
  ['user-check', t('preBookingDetails.headings.companyVat'), enquiry.company_vat_number],
];

const professionOf = ({ profession, profession_id, profession_others = '' }: EnquiryRecord) =>
  profession && profession_id === Config.PROFESSION_OTHER_TYPE_ID
    ? `${profession} - ${profession_others}`
    : profession;
