import { isCorporate } from '@/core/people/customers';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isAskedAndRequired, isOn, isRequired } from '@/core/settings/remoteSettings';
import { validateEmailRegex, hasSpecialCharacter } from '@/core/values/checks';
import { idOf, textOf } from '@/core/values/selection';
import { type EnquiryMode } from '@/features/enquiry/wizard/enquiryProgress';
import { type Fault, passes } from '@/widgets/form/passes';
import { phoneFault } from '@/widgets/form/phoneFault';
import { customerNameFields } from './customerNameFields';
import { type PersonalInformationType } from './personalStepState';

export const isOtherProfession = ({ professionTypeValue }: PersonalInformationType) =>
  idOf(professionTypeValue) === Config.PROFESSION_OTHER_TYPE_ID;

/**
 * Tells whether the user has left a text field empty. Undefined doesn't count as empty: it means that the stored record
 * never had this field, and then the field isn't required.
 */
const isEmpty = (text: string | undefined) => text?.trim() === '';
const isMissing = (text: string | undefined) => !text?.trim();

const nameFaults = {
  customerFirstName: {
    missing: 'createEnquiry.personalInformation.errors.firstName',
    special: 'createEnquiry.personalInformation.errors.firstNameSpecialCharacter',
  },
  customerMiddleName: {
    missing: 'createEnquiry.personalInformation.errors.middleName',
    special: 'createEnquiry.personalInformation.errors.middleNameSpecialCharacter',
  },
  customerLastName: {
    missing: 'createEnquiry.personalInformation.errors.lastName',
    special: 'createEnquiry.personalInformation.errors.lastNameSpecialCharacter',
  },
} as const;

const faultsOfNames = (personal: PersonalInformationType) =>
  customerNameFields().flatMap(({ name, mandatory }): Fault[] => [
    [mandatory && isEmpty(personal[name]), nameFaults[name].missing, name],
    [
      isRequired('SPECIAL_CHARACTER_RESTRICTION_NAME') && hasSpecialCharacter(personal[name]),
      nameFaults[name].special,
      name,
    ],
  ]);

const isWrongEmail = (email = '') => email !== '' && !validateEmailRegex(email.trim());

export const emailFault = (email: string | undefined): Fault => [
  isWrongEmail(email),
  'createEnquiry.personalInformation.errors.validEmail',
  'email',
];

const faultsOfContact = ({ mobileNumber, email }: PersonalInformationType): Fault[] => [
  [
    isRequired('ENQUIRY_MOBILE_OR_EMAIL') && isEmpty(email) && isEmpty(mobileNumber),
    'createEnquiry.personalInformation.errors.emailAndPhoneEnter',
    'mobileNumber',
  ],
  [
    isRequired('ENQUIRY_MOBILE_NUMBER') && isEmpty(mobileNumber),
    'createEnquiry.personalInformation.errors.MobileMandotry',
    'mobileNumber',
  ],
  [isRequired('ENQUIRY_EMAIL') && isEmpty(email), 'createEnquiry.personalInformation.errors.email', 'email'],
  phoneFault(mobileNumber, 'mobileNumber'),
  emailFault(email),
];

const faultsOfAddress = (personal: PersonalInformationType): Fault[] => {
  const requiredLevels = getValueFromGrowthBook('ENQUIRY_ADDRESS_LEVEL_CONFIG');
  return [
    ...personal.addressLineList.map((line): Fault => [
      line.isMandatory && isMissing(line.value),
      `createEnquiry.personalInformation.errors.address${line.addressLine}`,
      line.testID,
    ]),
    ...personal.addressLevelDropDownList.map((level): Fault => [
      requiredLevels.includes(level.addressLevel) && !textOf(level.addressLevelValue),
      `createEnquiry.personalInformation.errors.addressLevel${level.addressLevel}`,
      level.testID,
    ]),
  ];
};

const faultsOfCompany = (personal: PersonalInformationType): Fault[] => {
  const lineIsEmpty = (line: number) =>
    isEmpty(personal.corporateAddressLineList.find(({ addressLine }) => addressLine === line)?.value);
  return [
    [
      isRequired('ENQUIRY_CORPORATE_NAME') && isEmpty(personal.corporateName),
      'createEnquiry.personalInformation.errors.corporateName',
      'corporateName',
    ],
    [
      isRequired('ENQUIRY_CORPORATE_PHONE_NUMBER') && isEmpty(personal.corporatePhoneNumber),
      'createEnquiry.personalInformation.errors.corporatePhoneNumber',
      'corporatePhoneNumber',
    ],
    phoneFault(personal.corporatePhoneNumber, 'corporatePhoneNumber'),
    [
      isRequired('ENQUIRY_CORPORATE_EMAIL') && isEmpty(personal.corporateEmail),
      'createEnquiry.personalInformation.errors.corporateEmail',
      'corporateEmail',
    ],
    [
      isWrongEmail(personal.corporateEmail),
      'createEnquiry.personalInformation.errors.corporateValidEmail',
      'corporateEmail',
    ],
    [
      isRequired('CORPORATE_ENQUIRY_ADDRESS_1') && isOn('CREATE_ENQUIRY_CORPORATE_ADDRESS') && lineIsEmpty(1),
      'createEnquiry.personalInformation.errors.corporateAddressLine1',
      'corporate-address-line-1',
    ],
    [
      isAskedAndRequired('CORPORATE_ENQUIRY_ADDRESS_2') && lineIsEmpty(2),
      'createEnquiry.personalInformation.errors.corporateAddressLine2',
      'corporate-address-line-2',
    ],
    [
      isAskedAndRequired('REASON_FOR_PURCHASE') && !personal.reasonForPurchaseValue,
      'createEnquiry.personalInformation.errors.reasonForPurchase',
      'reasonForPurchaseValue',
    ],
    [
      isAskedAndRequired('FLEET_PURCHASE_TYPE') && !personal.fleetPurchaseValue,
      'createEnquiry.personalInformation.errors.fleetPurchaseType',
      'fleetPurchaseValue',
    ],
    [
      isAskedAndRequired('COMPANY_LEGAL_FORM') && !personal.companyLegalFormValue,
      'createEnquiry.personalInformation.errors.companyLegalForm',
      'companyLegalFormValue',
    ],
    [
      isAskedAndRequired('ADDITIONAL_CONTACT_PERSON') && isEmpty(personal.additionalContactPerson),
      'createEnquiry.personalInformation.errors.additionalContactPerson',
      'additionalContactPerson',
    ],
    [
      isAskedAndRequired('INDUSTRY') && isEmpty(personal.industry),
      'createEnquiry.personalInformation.errors.industry',
      'industry',
    ],
    [
      isAskedAndRequired('FLEET_REQUIREMENT') && isEmpty(personal.fleetRequirement),
      'createEnquiry.personalInformation.errors.fleetRequirements',
      'fleetRequirement',
    ],
  ];
};

const faultsOfProfession = (personal: PersonalInformationType): Fault[] => [
  [
    isRequired('ENQUIRY_PROFESSION') && !idOf(personal.professionTypeValue),
    'createEnquiry.personalInformation.errors.professionType',
    'professionTypeValue',
  ],
  [
    isOtherProfession(personal) &&
      isRequired('ENQUIRY_PROFESSION_OTHERS') &&
      isMissing(personal.customProfession),
    'createEnquiry.personalInformation.errors.enterCustomerdetails',
    'customProfession',
  ],
  [
    isAskedAndRequired('ENQUIRY_SUB_PROFESSION') &&
      personal.subProfessionList.length > 0 &&
      !idOf(personal.subProfessionValue),
    'createEnquiry.personalInformation.errors.subProfession',
    'subProfessionValue',
  ],
];

const faultsOfSource = ({ sourceValue, ...personal }: PersonalInformationType): Fault[] => [
  [
    isAskedAndRequired('CREATE_ENQUIRY_SOURCE') && !sourceValue?.selectedList.length,
    'createEnquiry.personalInformation.errors.source',
    'sourceValue',
  ],
  [
    isAskedAndRequired('CREATE_ENQUIRY_SUB_SOURCE') &&
      !!sourceValue &&
      !!personal.leadSubSourceList?.length &&
      !personal.leadSubSourceValue?.selectedList.length,
    'createEnquiry.personalInformation.errors.subSource',
    'leadSubSourceValue',
  ],
];

/**
 * Tells whether the personal step is complete, so that the user may go on. The source of a stored enquiry isn't
 * checked, because it can't be changed.
 */
export const validatePersonalInformation = (personal: PersonalInformationType, mode: EnquiryMode) =>
  passes([
    [
      isAskedAndRequired('ENQUIRY_TITLE') && isEmpty(personal.title),
      'createEnquiry.personalInformation.errors.title',
      'title',
    ],
    [
      isAskedAndRequired('ENQUIRY_SALUTATION') && isMissing(personal.salutation),
      'createEnquiry.personalInformation.errors.salutation',
      'salutation',
    ],
    ...faultsOfNames(personal),
    ...faultsOfContact(personal),
    ...faultsOfAddress(personal),
    [
      isRequired('ENQUIRY_CUSTOMER_TYPE') && !idOf(personal.customerTypeValue),
      'createEnquiry.personalInformation.errors.customerType',
      'customerTypeValue',
    ],
    ...(isCorporate(personal) ? faultsOfCompany(personal) : []),
    ...faultsOfProfession(personal),
    ...(mode === 'EDIT' ? [] : faultsOfSource(personal)),
    [
      isAskedAndRequired('CREATE_ENQUIRY_FINANCE_AVAILING') && personal.isFinanceAdopted === null,
      'createEnquiry.personalInformation.errors.isFinanceAdopted',
      'isFinanceAdopted',
    ],
  ]);
