import { signInApp } from '@/backend/signedInApp';
import { Config } from '@/core/settings/config';
import { PREBOOKING_CONFIG_FIELDS } from '@/core/settings/switchKeys';
import { fillSection, type FilledSection, lostFields } from '@/widgets/form/testing/filledSection';
import { createPrebookingWizard, type PrebookingWizard } from './createPrebookingWizard';
import { type PrebookingRouteParams, resolveEntry } from './entry';
import { Step, type StepId } from './steps';

jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => {} } }));

async function open(route: PrebookingRouteParams) {
  const wizard = createPrebookingWizard(resolveEntry(route, null), way => way());
  wizard.loadLists();
  await wizard.source.load();
  await wizard.isOpen();
  await wizard.areSettled();
  return wizard;
}

type Sample = FilledSection & {
  step: StepId;
  section: (wizard: PrebookingWizard) => { read: () => object; write: (fields: object) => void };
};

const ofPersons = [
  'genderValue',
  'maritalStatusValue',
  'dateOfBirth',
  'leisureActivitiesHobbies',
  'familyChildren',
  'personalInterests',
];
const ofCompanies = [
  'corporateName',
  'corporateMobileNumber',
  'corporateEmail',
  'companyBankName',
  'companyBankAccountNumber',
  'quantity',
  'representativeName',
  'representativeRoleValue',
  'customRepresentativeRole',
  'companyTypeValue',
  'companyVAT',
  'industry',
  'companyLegalFormValue',
];

const ofUnits = [
  'stockColorValue',
  'snpValue',
  'vinValue',
  'storedVins',
  'customSNP',
  'customVINList',
  'isSnpModelVisible',
  'isVinModelVisible',
];

const document = (name: string) => [{ uri: name, storedAs: name }];

const samples: Record<string, Sample> = {
  company: {
    step: Step.CUSTOMER,
    section: wizard => wizard.customerInformation,
    choices: {
      customerTypeValue: Config.CUSTOMER_TYPE_CORPORATE,
      representativeRoleValue: Config.REPRESNTATIVE_ROLE_OTHER,
    },
    others: { quantity: '3' },
    unsaved: ['storedTypeId', ...ofPersons],
  },
  person: {
    step: Step.CUSTOMER,
    section: wizard => wizard.customerInformation,
    choices: { customerTypeValue: '1' },
    others: { dateOfBirth: '1990-01-31' },
    unsaved: ['storedTypeId', ...ofCompanies],
  },
  addresses: {
    step: Step.ADDRESS,
    section: wizard => wizard.addressInformation,
    others: {
      isSameAsBillingAddress: false,
      billingIdType1Document: document('bill 1'),
      billingIdType2Document: document('bill 2'),
      shippingIdType1Document: document('delivery 1'),
      shippingIdType2Document: document('delivery 2'),
    },
    unsaved: ['billingAddressLine', 'shippingAddressLine'],
  },
  vehicle: {
    step: Step.VEHICLE,
    section: wizard => wizard.vehicleDetails,
    choices: {
      exchangeManufactureValue: Config.MANUFACTURE_OTHERS_ID,
      exchangeModelValue: Config.MODEL_OTHERS_ID,
    },
    unsaved: [...ofUnits, 'factoryOrder'],
  },
  payment: {
    step: Step.PAYMENT,
    section: wizard => wizard.paymentDetails,
    others: {
      selectedModes: [{ _id: Config.PAYMENT_MODE_COMBINATION_IDS.LEASE, value: 'Lease' }],
      amount: '7',
    },
    unsaved: ['paymentModeTypes', 'financeValue'],
  },
  'first payment': {
    step: Step.BOOKING_PAYMENT,
    section: wizard => wizard.bookingPaymentData,
    others: { bookingAmount: '5000000' },
  },
  'next follow-up': {
    step: Step.FOLLOWUP,
    section: wizard => wizard.followupInformation,
    others: { tentativeDeliveryDate: '2099-01-31' },
    // `nextFollowUpDateTime` can't be compared, because it is converted to the time zone of the business before it is
    // sent.
    unsaved: ['statusValue', 'storedReminder', 'nextFollowUpDateTime'],
  },
  signature: {
    step: Step.FINALIZE,
    section: wizard => wizard.finalizeData,
    others: { digitalSignature: document('signature.jpg')[0] },
    // The customer has to confirm the pre-booking again after the draft is reopened.
    unsaved: ['verifications', 'otpVerificationType', 'isTermAccepted'],
  },
};

test.each(Object.entries(samples))(
  'a draft of a pre-booking keeps everything that was entered for the %s',
  async (_, sample) => {
    const fields = Object.values(PREBOOKING_CONFIG_FIELDS).map(field => [`PREBOOKING_${field}`, true]);
    const { records } = await signInApp('manager', {
      ...Object.fromEntries(fields),
      // With stock details, a pre-booking wouldn't have all steps.
      PREBOOKING_STOCK_DETAILS: false,
    });
    const wizard = await open({ id: 'lead9', from: 'CREATE_PREBOOKING_FROM_ENQUIRY' });
    const section = sample.section(wizard);
    const blank = section.read();
    const entered = fillSection(section, sample);
    await wizard.onSaveAsDraftClick();

    const id = [...records.drafts.keys()].at(-1);
    const again = sample.section(await open({ id, from: 'DRAFT_SCREEN' })).read();
    const sent = () => wizard.forms[sample.step].payload(file => file?.uri);
    expect(lostFields(section, { blank, entered, again, sent })).toEqual([]);
  },
);
