import { isCorporate, isOtherRole } from '@/core/people/customers';
import { usePart } from '@/core/screen/screenStore';
import { generateMandatoryStarGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { textOf } from '@/core/values/selection';
import {
  addressLevelLabel,
  addressLineLabel,
  type AddressLineEntry,
} from '@/features/address/addressEntries';
import { customerNameFields } from '@/features/enquiry/personal/customerNameFields';
import { isOtherProfession } from '@/features/enquiry/personal/personalStepRules';
import { type PersonalInformationType } from '@/features/enquiry/personal/personalStepState';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { t } from '@/i18n/i18n';
import { type SummaryRow, SummaryRows, SummarySection } from './SummarySection';

const textOfLine = (lines: AddressLineEntry[], line: number) =>
  lines.find(({ addressLine }) => addressLine === line)?.value;

export function PersonalInformationSummary() {
  const { personalInformation } = useCreateEnquiry();
  const personal = usePart(personalInformation, state => state);
  return (
    <SummarySection
      step={EnquiryStep.PERSONAL}
      title={t('createEnquiry.personalInformation.headings.personalInformation')}
    >
      <SummaryRows
        rows={[
          ...rowsOfCustomer(personal),
          ...(isCorporate(personal) ? rowsOfCompany(personal) : []),
          ...rowsOfOrigin(personal),
        ]}
      />
    </SummarySection>
  );
}

const rowsOfCustomer = (personal: PersonalInformationType): SummaryRow[] => [
  [
    generateMandatoryStarGrowthBook({
      module: 'ENQUIRY_TITLE',
      text: t('createEnquiry.personalInformation.placeholders.title'),
    }),
    personal.title,
    isOn('ENQUIRY_TITLE'),
  ],
  [
    generateMandatoryStarGrowthBook({
      module: 'ENQUIRY_SALUTATION',
      text: t('createEnquiry.personalInformation.placeholders.salutation'),
    }),
    personal.salutation,
    isOn('ENQUIRY_SALUTATION'),
  ],
  ...customerNameFields().map(({ label, name }): SummaryRow => [label, personal[name]]),
  [t('createEnquiry.personalInformation.placeholders.phoneNumber'), personal.mobileNumber],
  [t('createEnquiry.personalInformation.placeholders.email'), personal.email],
  [addressLineLabel(1), textOfLine(personal.addressLineList, 1)],
  [addressLineLabel(2), textOfLine(personal.addressLineList, 2)],
  ...personal.addressLevelDropDownList.map(({ addressLevel, addressLevelValue }): SummaryRow => [
    addressLevelLabel(addressLevel),
    textOf(addressLevelValue),
  ]),
  [
    t('createEnquiry.personalInformation.placeholders.customerType'),
    textOf(personal.customerTypeValue),
    isOn('ENQUIRY_CUSTOMER_TYPE'),
  ],
];

const rowsOfCompany = (personal: PersonalInformationType): SummaryRow[] => [
  [t('createEnquiry.personalInformation.placeholders.corporateName'), personal.corporateName],
  [t('createEnquiry.personalInformation.placeholders.phoneNumber'), personal.corporatePhoneNumber],
  [t('createEnquiry.personalInformation.placeholders.email'), personal.corporateEmail],
  [
    t('createEnquiry.personalInformation.placeholders.corporateAddressLine1'),
    textOfLine(personal.corporateAddressLineList, 1),
  ],
  [
    t('createEnquiry.personalInformation.placeholders.corporateAddressLine2'),
    textOfLine(personal.corporateAddressLineList, 2),
  ],
  [t('createEnquiry.personalInformation.placeholders.quantity'), personal.quantity],
  [t('createEnquiry.personalInformation.placeholders.representativeName'), personal.representativeName],
  [
    t('createEnquiry.personalInformation.placeholders.representativeRole'),
    textOf(personal.representativeRoleValue),
    isOn('REPRESENTATIVE_ROLE'),
  ],
  [
    t('createEnquiry.personalInformation.placeholders.enterRepresentativeRole'),
    personal.customRepresentativeRole,
    isOtherRole(personal),
  ],
  [
    t('createEnquiry.personalInformation.placeholders.companyType'),
    textOf(personal.companyTypeValue),
    isOn('COMPANY_TYPE'),
  ],
  [t('createEnquiry.personalInformation.placeholders.companyVAT'), personal.companyVAT, isOn('COMPANY_VAT')],
  [
    t('createEnquiry.personalInformation.placeholders.reasonForPurchase'),
    textOf(personal.reasonForPurchaseValue),
    isOn('REASON_FOR_PURCHASE') && !!personal.reasonForPurchaseValue,
  ],
  [
    t('createEnquiry.personalInformation.placeholders.fleetPurchaseType'),
    textOf(personal.fleetPurchaseValue),
    isOn('FLEET_PURCHASE_TYPE') && !!personal.fleetPurchaseValue,
  ],
  [
    t('createEnquiry.personalInformation.placeholders.companyLegalForm'),
    textOf(personal.companyLegalFormValue),
    isOn('COMPANY_LEGAL_FORM') && !!personal.companyLegalFormValue,
  ],
  [
    t('createEnquiry.personalInformation.placeholders.additionalContactPerson'),
    personal.additionalContactPerson,
    isOn('ADDITIONAL_CONTACT_PERSON'),
  ],
  [
    t('createEnquiry.personalInformation.placeholders.industry'),
    personal.industry,
    isOn('INDUSTRY') && !!personal.industry,
  ],
  [
    t('createEnquiry.personalInformation.placeholders.fleetRequirements'),
    personal.fleetRequirement,
    isOn('FLEET_REQUIREMENT'),
  ],
];

function rowsOfOrigin(personal: PersonalInformationType): SummaryRow[] {
  const hasProfession = isOn('ENQUIRY_PROFESSION');
  const profession = t('createEnquiry.personalInformation.placeholders.professionType');
  return [
    [profession, textOf(personal.professionTypeValue), hasProfession],
    [
      t('createEnquiry.personalInformation.placeholders.subProfession'),
      textOf(personal.subProfessionValue),
      hasProfession && personal.subProfessionList.length > 0,
    ],
    [profession, personal.customProfession, isOtherProfession(personal)],
    [t('createEnquiry.personalInformation.placeholders.source'), textOf(personal.sourceValue)],
    [
      t('createEnquiry.personalInformation.placeholders.subSource'),
      textOf(personal.leadSubSourceValue),
      personal.leadSubSourceList !== null,
    ],
  ];
}
