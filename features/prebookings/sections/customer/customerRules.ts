import { isCorporate, isCustomerTypePrivate, isOtherRole } from '@/core/people/customers';
import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { type PrebookingField, type RequirablePrebookingField } from '@/core/settings/switchKeys';
import { validateEmailRegex } from '@/core/values/checks';
import { idOf } from '@/core/values/selection';
import { faultsOfNames } from '@/features/prebookings/customerNames';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type Fault, passes } from '@/widgets/form/passes';
import { phoneFault } from '@/widgets/form/phoneFault';
import { type CustomerInformationType } from './customerState';

const isBlank = (text: string) => !text.trim();

export const emailFault = (email: string): Fault => [
  isPrebookingFieldRequired('EMAIL_OR_PHONE') && email !== '' && !validateEmailRegex(email.trim()),
  'preBooking.customerDetails.errors.enterValidEmail',
  'email',
];

function faultsOfContact({ email, mobileNumber }: CustomerInformationType): Fault[] {
  const isOneRequired = isPrebookingFieldRequired('EMAIL_OR_PHONE');
  return [
    [
      isOneRequired && isBlank(email) && isBlank(mobileNumber),
      'preBooking.customerDetails.errors.enterEmailAndPhoneNumber',
      'mobileNumber',
    ],
    [
      isOneRequired && mobileNumber !== '' && isBlank(mobileNumber),
      'preBooking.customerDetails.errors.enterMobileNumber',
      'mobileNumber',
    ],
    emailFault(email),
    phoneFault(mobileNumber, 'mobileNumber'),
  ];
}

/** Tells whether the customer step may be left. The type of customer decides which fields are checked. */
export function validateCustomerInformation(
  customer: CustomerInformationType,
  { isRequired }: FieldRules,
): boolean {
  const blank = (field: PrebookingField & RequirablePrebookingField, text: string) =>
    isRequired(field) && isBlank(text);
  const company: Fault[] = [
    [
      blank('CORPORATE_NAME', customer.corporateName),
      'createEnquiry.personalInformation.errors.corporateName',
      'corporateName',
    ],
    [
      blank('CORPORATE_MOBILE_NUMBER', customer.corporateMobileNumber),
      'createEnquiry.personalInformation.errors.corporatePhoneNumber',
      'corporateMobileNumber',
    ],
    [
      blank('CORPORATE_EMAIL', customer.corporateEmail),
      'createEnquiry.personalInformation.errors.corporateEmail',
      'corporateEmail',
    ],
    [
      customer.corporateEmail !== '' && !validateEmailRegex(customer.corporateEmail.trim()),
      'createEnquiry.personalInformation.errors.corporateValidEmail',
      'corporateEmail',
    ],
    [
      blank('BANK_ACCOUNT_NUMBER', customer.companyBankAccountNumber),
      'preBooking.customerDetails.errors.corporateBankAccountNumber',
      'companyBankAccountNumber',
    ],
    [
      blank('BANK_NAME', customer.companyBankName),
      'preBooking.customerDetails.errors.corporateBankName',
      'companyBankName',
    ],
    [blank('QUANTITY', customer.quantity), 'preBooking.customerDetails.errors.quantity', 'quantity'],
    [
      isRequired('QUANTITY') && Number(customer.quantity) === 0,
      'preBooking.customerDetails.errors.zeroQuantity',
      'quantity',
    ],
    [
      blank('REPRESENTATIVE_NAME', customer.representativeName),
      'preBooking.customerDetails.errors.corporateRepresentativeName',
      'representativeName',
    ],
    [
      isRequired('REPRESENTATIVE_ROLE') && !idOf(customer.representativeRoleValue),
      'preBooking.customerDetails.errors.corporateRepresentativeRole',
      'representativeRoleValue',
    ],
    [
      isOtherRole(customer) && blank('REPRESENTATIVE_ROLE_OTHER', customer.customRepresentativeRole),
      'preBooking.customerDetails.errors.corporateRepresentativeRoleOther',
      'customRepresentativeRole',
    ],
    [
      isRequired('COMPANY_TYPE') && !idOf(customer.companyTypeValue),
      'preBooking.customerDetails.errors.corporateCompanyType',
      'companyTypeValue',
    ],
    [
      blank('COMPANY_VAT', customer.companyVAT),
      'preBooking.customerDetails.errors.corporateCompanyVat',
      'companyVAT',
    ],
    [blank('INDUSTRY', customer.industry), 'preBooking.customerDetails.errors.industry', 'industry'],
    [
      isRequired('COMPANY_LEGAL_FORM') && !idOf(customer.companyLegalFormValue),
      'preBooking.customerDetails.errors.companyLegalForm',
      'companyLegalFormValue',
    ],
  ];
  const person: Fault[] = [
    [
      isRequired('GENDER') && !idOf(customer.genderValue),
      'preBooking.customerDetails.errors.gender',
      'genderValue',
    ],
    [
      isRequired('DOB') && !customer.dateOfBirth,
      'preBooking.customerDetails.errors.dateOfBirth',
      'dateOfBirth',
    ],
    [
      isRequired('MARITIAL_STATUS') && !idOf(customer.maritalStatusValue),
      'preBooking.customerDetails.errors.meritlaStatus',
      'maritalStatusValue',
    ],
    [
      blank('LEISURE_ACTIVITY_HOBBIES', customer.leisureActivitiesHobbies),
      'preBooking.customerDetails.errors.leisureActivityHobbies',
      'leisureActivitiesHobbies',
    ],
    [
      blank('FAMILY_CHILDREN', customer.familyChildren),
      'preBooking.customerDetails.errors.familyChildren',
      'familyChildren',
    ],
    [
      blank('PERSONAL_INTEREST', customer.personalInterests),
      'preBooking.customerDetails.errors.personalInterest',
      'personalInterests',
    ],
  ];
  return passes([
    ...faultsOfNames(customer),
    ...faultsOfContact(customer),
    [
      isRequired('CUSTOMER_TYPE') && !idOf(customer.customerTypeValue),
      'preBooking.customerDetails.errors.enterCustomerType',
      'customerTypeValue',
    ],
    ...(isCorporate(customer) ? company : []),
    ...(isCustomerTypePrivate(customer.customerTypeValue) ? person : []),
  ]);
}
