import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/** Who buys. Which fields show hangs on the type of customer. A list is undefined while it is on its way. */
export type CustomerInformationType = {
  customerFirstName: string;
  customerMiddleName: string;
  customerLastName: string;
  email: string;
  mobileNumber: string;
  customerTypeList?: OptionItem[];
  customerTypeValue: SelectionValue | null;
  /** The type of customer with which the form was filled */
  storedTypeId?: string;

  corporateName: string;
  corporateMobileNumber: string;
  corporateEmail: string;
  companyBankName: string;
  companyBankAccountNumber: string;
  quantity: string;
  representativeName: string;
  representativeRoleList?: OptionItem[];
  representativeRoleValue: SelectionValue | null;
  customRepresentativeRole: string;
  companyTypeList?: OptionItem[];
  companyTypeValue: SelectionValue | null;
  companyVAT: string;
  industry: string;
  companyLegalFormList?: OptionItem[];
  companyLegalFormValue: SelectionValue | null;

  genderList?: OptionItem[];
  genderValue: SelectionValue | null;
  maritalStatusList?: OptionItem[];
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
  customerTypeValue: null,
  corporateName: '',
  corporateMobileNumber: '',
  corporateEmail: '',
  companyBankName: '',
  companyBankAccountNumber: '',
  quantity: '',
  representativeName: '',
  representativeRoleValue: null,
  customRepresentativeRole: '',
  companyTypeValue: null,
  companyVAT: '',
  industry: '',
  companyLegalFormValue: null,
  genderValue: null,
  maritalStatusValue: null,
  dateOfBirth: null,
  leisureActivitiesHobbies: '',
  familyChildren: '',
  personalInterests: '',
};

export const customerInformationReducer = fieldReducer<CustomerInformationType>()({});
