import { fieldReducer, setterOf } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/**
 * The content of the customer step. The customer type determines which fields are shown. A list is undefined while it
 * is loading.
 */
export type CustomerInformationType = {
  customerFirstName: string;
  customerMiddleName: string;
  customerLastName: string;
  email: string;
  mobileNumber: string;
  customerTypeList: OptionItem[] | undefined;
  customerTypeValue: SelectionValue | null;
  /** The customer type in the record from which the form was filled */
  storedTypeId: string | undefined;

  corporateName: string;
  corporateMobileNumber: string;
  corporateEmail: string;
  companyBankName: string;
  companyBankAccountNumber: string;
  quantity: string;
  representativeName: string;
  representativeRoleList: OptionItem[] | undefined;
  representativeRoleValue: SelectionValue | null;
  customRepresentativeRole: string;
  companyTypeList: OptionItem[] | undefined;
  companyTypeValue: SelectionValue | null;
  companyVAT: string;
  industry: string;
  companyLegalFormList: OptionItem[] | undefined;
  companyLegalFormValue: SelectionValue | null;

  genderList: OptionItem[] | undefined;
  genderValue: SelectionValue | null;
  maritalStatusList: OptionItem[] | undefined;
  maritalStatusValue: SelectionValue | null;
  /** "YYYY-MM-DD" */
  dateOfBirth: string | null;
  leisureActivitiesHobbies: string;
  familyChildren: string;
  personalInterests: string;
};

export const initialCustomerInformation: CustomerInformationType = {
  customerFirstName: '',
  customerMiddleName: '',
  customerLastName: '',
  email: '',
  mobileNumber: '',
  customerTypeList: undefined,
  customerTypeValue: null,
  storedTypeId: undefined,
  corporateName: '',
  corporateMobileNumber: '',
  corporateEmail: '',
  companyBankName: '',
  companyBankAccountNumber: '',
  quantity: '',
  representativeName: '',
  representativeRoleList: undefined,
  representativeRoleValue: null,
  customRepresentativeRole: '',
  companyTypeList: undefined,
  companyTypeValue: null,
  companyVAT: '',
  industry: '',
  companyLegalFormList: undefined,
  companyLegalFormValue: null,
  genderList: undefined,
  genderValue: null,
  maritalStatusList: undefined,
  maritalStatusValue: null,
  dateOfBirth: null,
  leisureActivitiesHobbies: '',
  familyChildren: '',
  personalInterests: '',
};

const set = setterOf<CustomerInformationType>();

/**
 * Most actions are named after their field and aren't listed here. The listed actions are named after the market's
 * setting for the field, or after the component that verifies an email address or phone number by code.
 */
export const customerInformationReducer = fieldReducer<CustomerInformationType>()({
  FIRST_NAME: set('customerFirstName'),
  MIDDLE_NAME: set('customerMiddleName'),
  LAST_NAME: set('customerLastName'),
  EMAIL_OTP: set('email'),
  MOBILE_NUMBER_OTP: set('mobileNumber'),
  BANK_NAME: set('companyBankName'),
  BANK_ACCOUNT_NUMBER: set('companyBankAccountNumber'),
  LEISURE_ACTIVITY_HOBBIES: set('leisureActivitiesHobbies'),
});
