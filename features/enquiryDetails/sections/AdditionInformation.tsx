import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { addressLevelLabel } from '@/features/address/addressEntries';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { DetailBox, type DetailRow } from '@/widgets/cards/DetailBox';

/** The section about the enquiry's source, and the company that the enquiry is for. */
export const AdditionInformation = ({ enquiryDetails }: { enquiryDetails: EnquiryRecord }) => (
  <DetailBox
    rows={additionalRows(enquiryDetails)}
    testID="enquiry-additional"
    title={t('enquiryDetails.headings.additionalInformation')}
  />
);

const additionalRows = (enquiry: EnquiryRecord): DetailRow[] => [
  ...(isOn('KARVON_ID')
    ? [{ label: t('enquiryDetails.headings.myKarvonId'), value: enquiry.my_karvon_id }]
    : []),
  { label: t('enquiryDetails.headings.leadSourceCategory'), value: enquiry.lead_source_category },
  { label: t('enquiryDetails.headings.leadMode'), value: enquiry.lead_mode },
  { label: t('enquiryDetails.headings.buyertype'), value: enquiry.buyer_type },
  { label: t('enquiryDetails.headings.corporateName'), value: enquiry.corporate_name },
  { label: t('enquiryDetails.headings.industryType'), value: enquiry.industry_type, isOptional: true },
  { label: t('enquiryDetails.headings.corporateEmail'), value: enquiry.corporate_email },
  { label: t('enquiryDetails.headings.corporatePhoneNumber'), value: enquiry.corporate_phone_number },
  ...getValueFromGrowthBook('ADDRESS_LEVEL_CONFIG').map(level => ({
    label: addressLevelLabel(level),
    // Address lines 1 and 2 are free text, so the address levels, such as the province, begin at line 3.
    value: enquiry[`corporate_address_line_${level + 2}_value`],
  })),
  { label: t('enquiryDetails.headings.paymentMode'), value: enquiry.payment_mode, isOptional: true },
];
