import { getValueFromGrowthBook, isRequired } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';

type CustomerNameField = {
  name: 'customerFirstName' | 'customerMiddleName' | 'customerLastName';
  label: string;
  mandatory: boolean;
  testID: string;
};

const fields: Partial<Record<string, () => CustomerNameField>> = {
  CUSTOMER_FIRST_NAME: () => ({
    name: 'customerFirstName',
    label: t('createEnquiry.personalInformation.placeholders.customerFirst'),
    mandatory: isRequired('ENQUIRY_FIRST_NAME'),
    testID: 'personal-information-first-name',
  }),
  CUSTOMER_MIDDLE_NAME: () => ({
    name: 'customerMiddleName',
    label: t('createEnquiry.personalInformation.placeholders.customerMiddle'),
    mandatory: false,
    testID: 'personal-information-middle-name',
  }),
  CUSTOMER_LAST_NAME: () => ({
    name: 'customerLastName',
    label: t('createEnquiry.personalInformation.placeholders.customerLast'),
    mandatory: isRequired('ENQUIRY_LAST_NAME'),
    testID: 'personal-information-last-name',
  }),
};

/** Returns the fields for the parts of a customer's name, as configured for the market. */
export const customerNameFields = () =>
  getValueFromGrowthBook('CUSTOMER_NAME_CONFIG').flatMap(key => fields[key]?.() ?? []);
