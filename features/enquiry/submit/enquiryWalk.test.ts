import { type FlagValues } from '@/backend/records/flags';
import { placeFields } from '@/backend/records/sampleDetails';
import { translations } from '@/backend/records/translations';
import { signInApp } from '@/backend/signedInApp';
import { watchNetwork } from '@/backend/watchNetwork';
import { isCorporate } from '@/core/people/customers';
import { idOf } from '@/core/values/selection';
import { without } from '@/core/values/without';
import { addressSays, walkedAddress } from '@/features/address/testing/walkedAddress';
import { hasOldVehicle } from '@/features/enquiry/vehicle/vehicleStepRules';
import { createEnquiryWizard } from '@/features/enquiry/wizard/createEnquiryWizard';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { openEnquiry } from '@/features/enquiry/wizard/openEnquiry';
import { allShown } from '@/features/enquiry/wizard/testing/filledSteps';
import i18n from '@/i18n/i18n';
import texts from '@/i18n/tables/en.json';
import { asEnquiryDraftFields } from '@/services/zep/enquiryDraftFields';
import {
  type Field,
  walk,
  type Walked,
  type WalkedForm,
  type FieldGroups,
} from '@/widgets/form/testing/walk';
import {
  choiceOf,
  codesOf,
  walkedField,
  walkedText,
  walkedVehicle,
  whileShown,
} from '@/widgets/form/testing/walkedFields';

jest.mock('expo-router', () => ({ router: {} }));

// Load the translations, because records contain some translated texts, such as the names of the address levels.
i18n.addResourceBundle(i18n.language, 'translation', texts);
i18n.addResourceBundle(i18n.language, 'translation', translations, true, true);

/** To run a longer random walk: `SEED=7 ENQUIRIES=500 npx jest enquiryWalk` */
const firstSeed = Number(process.env.SEED ?? 101);
const enquiries = Number(process.env.ENQUIRIES ?? 25);

const isProof = (name: string) => ['digital_signature', 'upload_signature_pictures'].includes(name);

/**
 * Fields that only make sense together, such as a choice and its text. They are compared as one. Every other field is
 * compared on its own.
 */
const groups: [string, RegExp][] = [
  ['address', /^address_line/],
  ['company address', /^corporate_address_line/],
  [
    'customer type',
    /^(customer_type|corporate_|company_|representative_|quantity|fleet_|industry|additional_contact)/,
  ],
  ['profession', /^(sub_)?profession/],
  ['wanted vehicle', /^(model|variant|color)(_code)?$/],
  ['present vehicle', /^(buyer_type|existing_karvon|want_to_exchange|manufacturer|old_)/],
];

function fieldGroupsOf(record: object): FieldGroups {
  const held = Object.entries(record).filter(([, value]) => (value ?? '') !== '');
  const groupOf = (name: string) => groups.find(([, names]) => names.test(name))?.[0] ?? name;
  return held.reduce<Record<string, Record<string, unknown>>>((all, [name, value]) => {
    const group = groupOf(name);
    return { ...all, [group]: { ...all[group], [name]: value } };
  }, {});
}

async function openForm(
  route: { id: string; from?: string },
  quiet: () => Promise<void>,
): Promise<WalkedForm> {
  const wizard = createEnquiryWizard(route, () => {});
  await openEnquiry(wizard);
  await quiet();
  const { onPersonalInformationChange, onVehicleInformationChange, customerAddress, corporateAddress } =
    wizard;
  const customer = wizard.personalInformation.read;
  const vehicle = wizard.vehicleInformation.read;
  const preferred = () => {
    const [first] = vehicle().vehiclePreference;
    if (!first) throw new Error('No vehicle to choose');
    return { ...first, modelList: vehicle().modelList };
  };
  const isCompany = () => isCorporate(customer());
  const hasVehicle = () => hasOldVehicle(vehicle());
  const fields: Field[] = [
    walkedText(
      'first_name',
      () => customer().customerFirstName,
      value => onPersonalInformationChange('CUSTOMER_FIRST_NAME', value),
    ),
    ...walkedAddress('address', customerAddress),
    ...walkedAddress('company address', corporateAddress),
    walkedField('profession', 'profession', {
      read: () => customer().professionTypeValue,
      offered: random => choiceOf(random.pick(customer().professionTypeList ?? [])),
      set: value => onPersonalInformationChange('PROFESSION_TYPE_VALUE', value),
    }),
    walkedField('customer type', 'customer type', {
      read: () => customer().customerTypeValue,
      offered: random => choiceOf(random.pick(customer().customerTypeList ?? [])),
      set: value => onPersonalInformationChange('CUSTOMER_TYPE_VALUE', value),
    }),
    ...whileShown(isCompany, [
      walkedText(
        'customer type',
        () => customer().corporateName,
        value => onPersonalInformationChange('CORPORATE_NAME', value),
      ),
    ]),
    ...walkedVehicle('wanted vehicle', {
      read: preferred,
      onChange: (type, value) => wizard.onVehiclePreferenceChange(type, value, 0),
      quiet,
    }),
    walkedField('present vehicle', 'buyer type', {
      read: () => vehicle().buyerTypeValue,
      offered: random => choiceOf(random.pick(vehicle().buyerTypeList ?? [])),
      set: value => onVehicleInformationChange('BUYER_TYPE_VALUE', value),
    }),
    ...whileShown(hasVehicle, [
      walkedField('present vehicle', 'present model', {
        read: () => vehicle().exchangeModelValue,
        offered: random => choiceOf(random.pick(vehicle().exchangeModelList ?? [])),
        set: value => onVehicleInformationChange('EXCHANGE_MODEL_VALUE', value),
      }),
      walkedText(
        'present vehicle',
        () => vehicle().exchangeVehicleYear,
        value => onVehicleInformationChange('EXCHANGE_VEHICLE_YEAR', value),
      ),
    ]),
  ];
  return {
    fields,
    says: () => ({
      first_name: customer().customerFirstName,
      address: addressSays(customerAddress),
      'company address': addressSays(corporateAddress),
      profession: {
        profession: idOf(customer().professionTypeValue),
        part: idOf(customer().subProfessionValue),
      },
      'customer type': {
        type: idOf(customer().customerTypeValue),
        ...(isCompany() && { company: customer().corporateName ?? '' }),
      },
      'wanted vehicle': codesOf(preferred()),
      'present vehicle': {
        buyerType: idOf(vehicle().buyerTypeValue),
        ...(hasVehicle() && {
          maker: idOf(vehicle().exchangeManufactureValue),
          model: idOf(vehicle().exchangeModelValue),
          year: vehicle().exchangeVehicleYear,
        }),
      },
    }),
    async save() {
      if (route.from) return wizard.onSaveAsDraftClick();
      const isPassed = [EnquiryStep.PERSONAL, EnquiryStep.VEHICLE].every(step =>
        wizard.forms[step].validate(),
      );
      if (isPassed) await wizard.editEnquiry();
    },
  };
}

test.each<[string, FlagValues, boolean]>([
  ['an enquiry', {}, false],
  ['an enquiry with all optional fields', allShown, false],
  ['an enquiry whose address starts with its postal code', { ADDRESS_LEVEL_CONFIG: [5, 1, 2, 3, 4] }, false],
  ['a draft', allShown, true],
])(
  'after random edits, the stored values of %s match the form',
  async (_, flags, isDraft) => {
    const backend = await signInApp('manager', { ...flags, ENQUIRY_OTP_VERIFICATION: false });
    const quiet = watchNetwork(backend);
    const { leads, drafts } = backend.records;
    const lead = leads.find(({ _id }) => _id === 'lead9');
    if (!lead) throw new Error('The sample has changed');
    const known = leads.filter(({ _id }) => ['lead5', 'lead9'].includes(_id));
    // A second sample: an enquiry from another app, which asks only for the postal code of an address.
    const elsewhere = without(lead, name => /^address_line_[3-6]_/.test(name));
    const samples = structuredClone(isDraft ? known : [...known, elsewhere]);
    const own = { _id: 'draft9', kind: 'enquiry' as const, userName: 'manager', submitted_on: '2026-01-31' };
    const stored = () => (isDraft ? drafts.get(own._id) : lead) ?? {};
    const put = (fields: object) => Object.assign(stored(), fields);

    const walked: Walked<WalkedForm> = {
      begin(random) {
        for (const name of Object.keys(lead)) Reflect.deleteProperty(lead, name);
        Object.assign(lead, structuredClone(random.pick(samples)), { _id: 'lead9' });
        // Leave out the status and the time of the next follow-up, because the form fills them in itself.
        const { status: _, email_reminder_date: __, ...entered } = structuredClone(lead);
        drafts.set(own._id, { ...entered, ...own });
      },
      open: () => openForm(isDraft ? { id: own._id, from: 'DRAFT_SCREEN' } : { id: lead._id }, quiet),
      // For a draft, compare only the fields that the form fills in, and no proof files, because a draft contains their
      // full URLs.
      stored: () =>
        fieldGroupsOf(isDraft ? without(asEnquiryDraftFields(stored()) ?? {}, isProof) : stored()),
      colleagues: isDraft
        ? {}
        : {
            first_name: random => put({ first_name: `Rina ${random.upTo(99)}` }),
            address: random =>
              put({ address_line_1: `Jl. ${random.upTo(99)}`, ...placeFields('address_line', 'Gondangdia') }),
            profession: () => put({ profession_id: 'P', profession: 'Pilot' }),
            'wanted vehicle': () =>
              put({
                ...{ model_code: 'DMR', model: 'Damar', variant_code: 'DMR20A', variant: '2.0 Madya AT' },
                ...{ color_code: 'PTM', color: 'Pearl White' },
              }),
          },
      isGuarded: false,
      contradictions: () => [],
      paths: {
        save: ['update-lead', 'update-draft'].map(name => `/zep-enquiry/v1/leads/${name}`),
        figures: [],
      },
    };
    const results = [];
    for (let seed = firstSeed; seed < firstSeed + enquiries; seed += 1)
      results.push(await walk(walked, { ...backend, quiet }, { seed, visits: 4 }));
    expect(results.flatMap(({ fault }) => (fault ? [fault] : []))).toEqual([]);
    expect(results.reduce((sum, { saved }) => sum + saved, 0)).toBeGreaterThan(enquiries * 2);
  },
  60_000 + enquiries * 1000,
);
