import { getFormatedDate } from '@/core/dates/dates';
import { isPrivateType } from '@/core/people/customers';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { t, type TextKey } from '@/i18n/i18n';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { Divider } from '@/widgets/theme/Divider';
import { IconLabelValue } from '@/widgets/values/IconLabelValue';
import { IconText } from '@/widgets/values/IconText';

type Fact = [label: TextKey, value: string | undefined, switchedBy?: SwitchKey];

const companyFacts = (record: PrebookingRecord): Fact[] => [
  ['preBookingDetails.headings.representativeRole', record.representative_role],
  ['preBookingDetails.headings.corporateName', record.corporate_name],
  ['preBookingDetails.headings.phoneNumber', record.corporate_phone_number],
  ['preBookingDetails.headings.corporateEmail', record.corporate_email],
  ['preBookingDetails.headings.bankAccountNumber', record.company_bank_account],
  ['preBookingDetails.headings.bankName', record.company_bank_name],
  ['preBookingDetails.headings.companyType', record.company_type, 'COMPANY_TYPE'],
  ['preBookingDetails.headings.representativeName', record.representative_name],
  ['preBookingDetails.headings.companyVat', record.company_vat_no],
  ['createEnquiry.personalInformation.placeholders.industry', record.industry],
  ['createEnquiry.personalInformation.placeholders.companyLegalForm', record.company_legal_form],
];

const personalFacts = (record: PrebookingRecord): Fact[] => [
  ['preBookingDetails.headings.gender', record.gender, 'GENDER'],
  // The name of this switch is misspelt in the settings.
  ['preBookingDetails.headings.marital', record.marital_status, 'MARITIAL_STATUS'],
  ['preBookingDetails.headings.dateofBirth', getFormatedDate(record.date_of_birth), 'DOB'],
  ['preBooking.customerDetails.placeholders.leisureActivitiesHobbies', record.hobbies],
  ['preBooking.customerDetails.placeholders.familyChildren', record.family_children],
  ['preBooking.customerDetails.placeholders.personalInterests', record.personal_interests],
];

/** Shows the person or company that buys the vehicle. */
export function CustomerDetails({ prebookingDetails }: { prebookingDetails: PrebookingRecord }) {
  const { phone, email, customer_type } = prebookingDetails;
  const facts: Fact[] = [
    ['enquiryDetails.headings.customerType', customer_type],
    ...(isPrivateType(prebookingDetails.customer_type_id) ? personalFacts : companyFacts)(prebookingDetails),
  ];
  return (
    <AccordianBox
      testID="prebooking-customer"
      title={t('preBooking.customerDetails.headings.customerDetails')}
    >
      <IconText icon="phone" text={phone || 'N/A'} />
      <IconText icon="mail" text={email || 'N/A'} />
      <Divider />
      {facts
        .filter(([, , switchedBy]) => !switchedBy || isOn(switchedBy))
        .map(([label, value]) => (
          <IconLabelValue icon="user-check" key={label} label={t(label)} value={value} />
        ))}
    </AccordianBox>
  );
}
