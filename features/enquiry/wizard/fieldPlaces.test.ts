import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { Config } from '@/core/settings/config';
import { MODULE_CONFIG } from '@/core/settings/switchKeys';
import { createEnquiryWizard, type EnquiryWizard } from './createEnquiryWizard';
import { EnquiryStep, type FilledStep } from './enquiryProgress';
import { openEnquiry } from './openEnquiry';

jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => {}, dismissTo: () => {} } }));

// Whoever adds a field to a step adds nothing here: its section's initial record tells of it.

const chosen = (_id: string, value = `text of ${_id}`) => ({ selectedList: [{ _id, value }], text: value });
const vehicle = (name: string) => ({
  modelValue: chosen(`${name} model`),
  variantValue: chosen(`${name} variant`),
  colorValue: chosen(`${name} colour`),
});

type Step = {
  id: FilledStep;
  section: (wizard: EnquiryWizard) => { read: () => object; write: (fields: object) => void };
  /** What must be chosen for others to show, and what is neither text, tick nor choice */
  own?: object;
  /** What a record doesn't hold: it follows from others, or belongs to the open form */
  unsaved?: string[];
};

const steps: [string, Step][] = [
  [
    'personal',
    {
      id: EnquiryStep.PERSONAL,
      section: wizard => wizard.personalInformation,
      own: {
        customerTypeValue: chosen(Config.CUSTOMER_TYPE_CORPORATE),
        professionTypeValue: chosen(Config.PROFESSION_OTHER_TYPE_ID),
        representativeRoleValue: chosen(Config.REPRESNTATIVE_ROLE_OTHER),
        isFinanceAdopted: true,
      },
    },
  ],
  [
    'vehicle',
    {
      id: EnquiryStep.VEHICLE,
      section: wizard => wizard.vehicleInformation,
      own: {
        vehiclePreference: ['first', 'second', 'third'].map(vehicle),
        firstTimeKarvonBuyerValue: chosen('1'),
        buyerTypeValue: chosen(Config.BUYER_TYPE_EXCHANGE_ID),
        exchangeManufactureValue: chosen(Config.MANUFACTURE_OTHERS_ID),
        exchangeModelValue: chosen(Config.MODEL_OTHERS_ID),
      },
    },
  ],
  [
    'follow-up',
    {
      id: EnquiryStep.FOLLOWUP,
      section: wizard => wizard.followupInformation,
      own: {
        likelyPurchaseDate: '2099-01-31',
        nextFollowUpDateAndTime: '2099-01-30T10:00:00',
        assignToValue: chosen('7001001-1001'),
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
    },
  ],
  [
    'consent',
    {
      id: EnquiryStep.CONSENT,
      section: wizard => wizard.consentDetails,
      unsaved: ['emailConsent', 'phoneConsent', 'isConsentDisabled', 'isLoading'],
    },
  ],
];

function sampleOf(name: string, initial: unknown) {
  if (typeof initial === 'string') return name;
  return typeof initial === 'boolean' ? true : chosen(name);
}

/** Choices by their ids: a list may name them otherwise. */
const plain = (value: unknown) =>
  JSON.stringify(value, (_, part) => part?.selectedList?.[0]?._id ?? part ?? undefined);

async function open(route: { id?: string; from?: string }) {
  const wizard = createEnquiryWizard(route, way => way());
  await openEnquiry(wizard);
  return wizard;
}

const allShown: FlagValues = {
  ...Object.fromEntries(Object.keys(MODULE_CONFIG).map(key => [key, true])),
  ENQUIRY_CONSENT_HIDE: [],
  TEST_DRIVE_CHECKBOX_FEATURE: false,
};

test.each(steps)(
  'what is entered in the %s step is there when its draft is opened again',
  async (_, step) => {
    const { records } = await signInApp('manager', allShown);
    const wizard = await open({});
    const { read, write } = step.section(wizard);
    const initial = Object.entries(read()).filter(
      ([name]) => !name.endsWith('List') && !step.unsaved?.includes(name),
    );
    const entered = new Map<string, unknown>([
      ...initial.map(([name, value]): [string, unknown] => [name, sampleOf(name, value)]),
      ...Object.entries(step.own ?? {}),
    ]);
    write(Object.fromEntries(entered));
    await wizard.onSaveAsDraftClick();

    const { payload, draftPayload } = wizard.forms[step.id];
    const sent = () => plain([payload(), draftPayload?.()]);
    const whole = sent();
    function placeWithout(name: string, value: unknown) {
      write({ [name]: value });
      const isSent = sent() !== whole;
      write({ [name]: entered.get(name) });
      return `${name} is missing in the step's ${isSent ? 'prefill' : 'payload'}`;
    }

    const id = [...records.drafts.keys()].at(-1);
    const again = new Map(Object.entries(step.section(await open({ id, from: 'DRAFT_SCREEN' })).read()));
    const lost = initial.filter(([name]) => plain(again.get(name)) !== plain(entered.get(name)));
    expect(lost.map(([name, value]) => placeWithout(name, value))).toEqual([]);
  },
);
