import { chosen } from '@/backend/chosen';
import { type FlagValues } from '@/backend/records/flags';
import { Config } from '@/core/settings/config';
import { MODULE_CONFIG } from '@/core/settings/switchKeys';
import { type EnquiryWizard } from '@/features/enquiry/wizard/createEnquiryWizard';
import { EnquiryStep, type FilledStep } from '@/features/enquiry/wizard/enquiryProgress';
import { fillSection, type FilledSection } from '@/widgets/form/testing/filledSection';

// The steps of an enquiry, with values for all their fields

const vehicle = (name: string) => ({
  modelValue: chosen(`${name} model`),
  variantValue: chosen(`${name} variant`),
  colorValue: chosen(`${name} colour`),
});

type FilledSample = FilledSection & {
  id: FilledStep;
  section: (wizard: EnquiryWizard) => { read: () => object; write: (fields: object) => void };
  /** Fields that the summary of the enquiry doesn't show */
  notInSummary?: string[];
};

const list = [{ _id: '1', value: 'One' }];

export const steps: Record<'personal' | 'vehicle' | 'followup' | 'consent', FilledSample> = {
  personal: {
    id: EnquiryStep.PERSONAL,
    section: wizard => wizard.personalInformation,
    choices: {
      customerTypeValue: Config.CUSTOMER_TYPE_CORPORATE,
      professionTypeValue: Config.PROFESSION_OTHER_TYPE_ID,
      representativeRoleValue: Config.REPRESNTATIVE_ROLE_OTHER,
    },
    others: { isFinanceAdopted: true },
    around: { subProfessionList: list, leadSubSourceList: list },
  },
  vehicle: {
    id: EnquiryStep.VEHICLE,
    section: wizard => wizard.vehicleInformation,
    choices: {
      firstTimeKarvonBuyerValue: '1',
      buyerTypeValue: Config.BUYER_TYPE_EXCHANGE_ID,
      exchangeManufactureValue: Config.MANUFACTURE_OTHERS_ID,
      exchangeModelValue: Config.MODEL_OTHERS_ID,
    },
    others: { vehiclePreference: ['first', 'second', 'third'].map(vehicle) },
    notInSummary: ['financeType'],
  },
  followup: {
    id: EnquiryStep.FOLLOWUP,
    section: wizard => wizard.followupInformation,
    choices: { assignToValue: '7001001-1001', nextFollowupStageValue: Config.TEST_DRIVE_ID },
    others: {
      likelyPurchaseDate: '2099-01-31',
      nextFollowUpDateAndTime: '2099-01-30T10:00:00',
      drivingLicenseExpiryDate: '2099-01-29',
      quotationDetails: { total: '1' },
    },
    unsaved: [
      'leadStatusValue',
      'followupType',
      'showQuotation',
      'testDriveCheckbox',
      'nextFollowupTestDriveCheckbox',
    ],
    around: { nextFollowupTestDriveCheckbox: true },
    notInSummary: ['drivingLicenseNumber'],
  },
  consent: {
    id: EnquiryStep.CONSENT,
    section: wizard => wizard.consentDetails,
    unsaved: ['emailConsent', 'phoneConsent', 'isConsentDisabled', 'isLoading'],
  },
};

export const fillStep = (wizard: EnquiryWizard, step: FilledSample) =>
  fillSection(step.section(wizard), step);

export const allShown: FlagValues = {
  ...Object.fromEntries(Object.keys(MODULE_CONFIG).map(key => [key, true])),
  ENQUIRY_CONSENT_HIDE: [],
  TEST_DRIVE_CHECKBOX_FEATURE: false,
};
