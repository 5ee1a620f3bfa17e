import { chosen } from '@/backend/chosen';
import { signInApp } from '@/backend/signedInApp';
import { Config } from '@/core/settings/config';
import { growthBookClient } from '@/core/settings/flagClient';
import { MANDATORY_FIELDS, PREBOOKING_MANDATORY_FIELDS } from '@/core/settings/switchKeys';
import { type PersonalInformationType } from '@/features/enquiry/personal/personalStepState';
import { createEnquiryWizard } from '@/features/enquiry/wizard/createEnquiryWizard';
import { validateForm } from '@/features/events/create/eventRules';
import { addEventInitailState } from '@/features/events/create/eventState';
import { validateTestDriveForm } from '@/features/followups/declaration/declarationRules';
import { createInitialDeclaration } from '@/features/followups/declaration/declarationState';
import { validateEnquiryAddFollowupSubmit } from '@/features/followups/enquiry/followupRules';
import { createInitialAddFollowupData } from '@/features/followups/enquiry/followupState';
import { createTestDrivePreference } from '@/features/followups/testDrive/drivesDone';
import {
  validateStartTestDrive,
  validateSubmitTestDrive,
} from '@/features/followups/testDrive/form/testDriveRules';
import { createInitialTestDriveDetails } from '@/features/followups/testDrive/testDriveState';
import { validateCreatePotentialLead } from '@/features/potentialLeads/create/potentialLeadRules';
import { initialPersonalInfo } from '@/features/potentialLeads/create/potentialLeadState';
import {
  confirmBookingFaults,
  initialConfirmBookingData,
} from '@/features/prebookings/details/decisions/confirmBookingData';
import { validateEnquiryAddFollowupSubmit as validatePrebookingFollowup } from '@/features/prebookings/followup/prebookingFollowupRules';
import { initialPrebookingFollowup } from '@/features/prebookings/followup/prebookingFollowupState';
import { validatePostPrebookingInformation } from '@/features/prebookings/invoice/postPrebookingRules';
import { postPrebookingFrom } from '@/features/prebookings/invoice/postPrebookingState';
import { validatePrebookingData } from '@/features/prebookings/onePage/prebookingRules';
import { initialPrebookingData } from '@/features/prebookings/onePage/prebookingState';
import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { type VehicleDetailsType } from '@/features/prebookings/sections/vehicle/vehicleState';
import { createPrebookingWizard } from '@/features/prebookings/wizard/createPrebookingWizard';
import { resolveEntry } from '@/features/prebookings/wizard/entry';
import { type WizardKind } from '@/features/prebookings/wizard/manners';
import { validateSendQuotation } from '@/features/quotation/quotationRules';
import { initialQuotation } from '@/features/quotation/quotationState';
import { type Fault, passes } from '@/widgets/form/passes';
import { defaultVehiclePreferenceValue } from '@/widgets/vehicles/vehicleChoice';

jest.mock('expo-router', () => ({}));

let mockFaults: Fault[] = [];
jest.mock('@/widgets/form/passes', () => ({
  ...jest.requireActual<object>('@/widgets/form/passes'),
  passes(faults: Fault[]) {
    mockFaults.push(...faults.filter(([isBroken]) => isBroken));
    return true;
  },
}));

/** Switches that stay off, because each would replace a field with something else */
const switchesOff = [
  'TEST_DRIVE_VEHICLE',
  'TEST_DRIVE_ROUTE_CAPTURING',
  'TEST_DRIVE_DOCUMENT_ENABLED_BEFORE_START',
  'MULTIPLE_TEST_DRIVE_FOLLOWUP',
  'PREBOOKING_OTP_VERIFICATION',
  'END_DATETIME_IN_TEST_DRIVE_DECLARATION',
];
/**
 * Switches that make a form refuse wrong input, such as special characters. All other switches that end with
 * "_MANDATORY" make it refuse missing input.
 */
const strictness = [
  'CHECK_DUPLICATE_TAX_CHARGE_DISCOUNT_MANDATORY',
  'SPECIAL_CHARACTER_RESTRICTION_NAME_MANDATORY',
];
/** The switch whose field is currently required. All other fields are shown, but stay optional. */
let required: string | undefined;
const requirable = new Set<string>();

beforeAll(async () => {
  await signInApp('manager', { ENQUIRY_ADDRESS_LEVEL_CONFIG: [], ADDRESS_LEVEL_MANDATORY: [] });
  jest.spyOn(growthBookClient, 'getFeatureValue').mockImplementation(key => {
    if (!key.endsWith('_MANDATORY') || strictness.includes(key)) return !switchesOff.includes(key);
    requirable.add(key);
    return key === required;
  });
});

const one = chosen('1');
const list = [{ _id: '1', value: 'One' }];
const sourceWithParts = { selectedList: [{ _id: '1', value: 'One', subSourceList: list }] };
const driven = { ...createTestDrivePreference(), modelValue: one };
const contact = {
  likelyPurchaseDate: '2099-01-31',
  currentStatusValue: one,
  currentFollowupModeValue: one,
  currentFollowupStageValue: one,
  nextFollowUpDateAndTime: '2099-01-30T10:00:00',
  nextFollowupModeValue: one,
  nextFollowupStageValue: one,
};

/** Values that are set only to make other fields appear */
let filled: object = {};

function checkEnquiry(personal: Partial<PersonalInformationType>) {
  filled = personal;
  const wizard = createEnquiryWizard({}, way => way());
  wizard.personalInformation.write(personal);
  wizard.vehicleInformation.write({
    vehiclePreference: [{ ...defaultVehiclePreferenceValue, modelValue: one }],
    buyerTypeValue: chosen(Config.BUYER_TYPE_EXCHANGE_ID),
    exchangeManufactureValue: one,
    exchangeModelValue: one,
  });
  wizard.followupInformation.write({
    ...contact,
    currentFollowupStageValue: null,
    leadStatusValue: one,
    testDriveCheckbox: true,
    testDrivePreferenceList: [driven],
  });
  wizard.consentDetails.change({ type: 'SELECT_ALL_MANDATORY_CONSENT', value: true });
  wizard.otpInformation.write({ isEmailVerified: true });
  for (const { validate } of Object.values(wizard.forms)) validate();
}

function checkSale(
  kind: WizardKind,
  customer: Partial<CustomerInformationType>,
  exchange: Partial<VehicleDetailsType>,
  paymentMode: string,
) {
  filled = { ...customer, ...exchange };
  const wizard = createPrebookingWizard(resolveEntry({}, null, kind), way => way());
  wizard.customerInformation.write(customer);
  wizard.addressInformation.write({ isSameAsBillingAddress: false });
  wizard.vehicleDetails.write({ ...exchange, wantToExchange: true, withCarReservation: true });
  wizard.onAlliedBusinessChange('TOGGLE_PRESS', { index: 0, keepsComment: false });
  wizard.paymentDetails.write({ selectedModes: paymentMode ? [{ _id: paymentMode, value: '' }] : [] });
  for (const { validate } of Object.values(wizard.forms)) validate();
}
const { FINANCE, LEASE } = Config.PAYMENT_MODE_COMBINATION_IDS;
const company = { customerTypeValue: chosen(Config.CUSTOMER_TYPE_CORPORATE) };
const companyOfOther = { ...company, representativeRoleValue: chosen(Config.REPRESNTATIVE_ROLE_OTHER) };
const unlisted = {
  exchangeManufactureValue: chosen(Config.MANUFACTURE_OTHERS_ID),
  exchangeModelValue: chosen(Config.MODEL_OTHERS_ID),
};
const checkSales = (kind: WizardKind) => [
  () => checkSale(kind, {}, {}, ''),
  () => checkSale(kind, company, unlisted, FINANCE),
  () => checkSale(kind, companyOfOther, {}, LEASE),
];

const event = {
  ...addEventInitailState,
  eventNameValue: 'Fair',
  eventCodeValue: 'F1',
  addressLine1TypeValue: 'Jalan Melati',
  addressLine2TypeValue: 'Menteng',
  eventTypeTypeValue: one,
  currencyTypeValue: one,
  startDateTypeValue: '2099-01-30',
  endDateTypeValue: '2099-01-31',
  inquiryDateTypeValue: '2099-01-31',
  modelCodeNameTypeValue: one,
};

/**
 * For each form, functions that fill in the values that it always needs, and then validate it. A form has several
 * functions if one kind of input doesn't make all of its fields appear.
 */
const forms: Record<string, (() => void)[]> = {
  enquiry: [
    () => checkEnquiry({}),
    () =>
      checkEnquiry({
        ...company,
        professionTypeValue: chosen(Config.PROFESSION_OTHER_TYPE_ID),
        subProfessionList: list,
        sourceValue: one,
        leadSubSourceList: list,
      }),
  ],
  'follow-up': [
    () =>
      validateEnquiryAddFollowupSubmit({
        ...createInitialAddFollowupData(),
        ...contact,
        TestDriveCheckbox: true,
        currentFollowupStageList: [{ _id: Config.TEST_DRIVE_ID, value: '' }],
        testDrivePreferenceList: [driven],
      }),
  ],
  'test drive': [
    () => {
      const drive = { ...createInitialTestDriveDetails(), modelValue: one, endingKm: '' };
      validateStartTestDrive(drive, 'FOLLOWUP');
      validateSubmitTestDrive(drive, { ...createInitialAddFollowupData(), ...contact }, 'FOLLOWUP');
    },
  ],
  'pre-booking': checkSales('NEWER'),
  'pre-booking in the older wizard': checkSales('OLDER'),
  'pre-booking on one page': [() => validatePrebookingData(initialPrebookingData)],
  'pre-booking follow-up': [() => validatePrebookingFollowup({ ...initialPrebookingFollowup, ...contact })],
  invoice: [() => validatePostPrebookingInformation(postPrebookingFrom({ _id: '1' }), 'CREATE_INVOICE')],
  delivery: [() => validatePostPrebookingInformation(postPrebookingFrom({ _id: '1' }), 'CREATE_DELIVERY')],
  event: [
    () => validateForm({ ...event, dealerShareTypeValue: '1' }),
    () => validateForm({ ...event, eventCostTypeValue: '1' }),
  ],
  'potential lead': [
    () => validateCreatePotentialLead(initialPersonalInfo),
    () => validateCreatePotentialLead({ ...initialPersonalInfo, sourceValue: sourceWithParts }),
  ],
  quotation: [
    () =>
      validateSendQuotation(
        {
          ...initialQuotation,
          currencyValue: one,
          modelValue: one,
          variantValue: one,
          colorValue: one,
          salesTypeValue: one,
          basePrice: 1,
        },
        'PREVIEW_DOCUMENT',
      ),
  ],
  'declaration for a test drive': [
    () =>
      validateTestDriveForm({
        ...createInitialDeclaration(),
        modelValue: one,
        variantValue: one,
        registartionNumber: 'B 1 RI',
        depatureDate: '2099-01-30',
        depatureTime: '2099-01-30T10:00:00',
        depatureKm: '1',
        depatureFuel: '1',
      }),
  ],
  'confirmed booking': [() => passes(confirmBookingFaults(initialConfirmBookingData))],
};

/**
 * Returns the fields that are refused when `field` is required or, without `field`, when no field is required. The two
 * addresses of a sale have the same fields, which are listed once.
 */
function refused(check: () => void, field?: string) {
  required = field;
  mockFaults = [];
  filled = {};
  check();
  const names = mockFaults.map(([, text, name]) => String(name ?? text));
  return {
    names: [...new Set(names.map(name => name.replace(/^(billing|shipping-?)/, '')))],
    isFilled: names.some(name => name in filled),
  };
}

test.each(Object.entries(forms))(
  'an empty field is refused only if it is required (form: %s)',
  (_, checks) => {
    requirable.clear();
    expect(checks.flatMap(check => refused(check).names)).toEqual([]);
    const answers = [...requirable].map(field => ({
      field,
      ways: checks.map(check => refused(check, field)),
    }));
    const isWrong = ({ ways }: (typeof answers)[number]) =>
      ways.every(({ names }) => names.length === 0) ||
      ways.some(({ names, isFilled }) => names.length > 1 || isFilled);
    expect(answers.filter(isWrong)).toEqual([]);
  },
);

test('every setting that makes a field required has an effect on a form', () => {
  requirable.clear();
  Object.values(forms)
    .flat()
    .forEach(check => refused(check));
  const all = [
    ...Object.keys(MANDATORY_FIELDS).map(field => `${field}_MANDATORY`),
    ...Object.keys(PREBOOKING_MANDATORY_FIELDS).map(field => `PREBOOKING_${field}_MANDATORY`),
  ];
  expect(all.filter(field => !requirable.has(field) && !strictness.includes(field))).toEqual([
    // Requires two fields at once
    'END_DATETIME_IN_TEST_DRIVE_DECLARATION_MANDATORY',
    // This consent is never missing in the test, because all mandatory consents are ticked
    'PRIVACY_POLICY_CHECKBOX_IN_CONSENT_INFORMATION_MANDATORY',
    // Only adds a star to the label. The validation reads the flag with the other spelling, MARITIAL_STATUS.
    'PREBOOKING_MARITAL_STATUS_MANDATORY',
  ]);
});
