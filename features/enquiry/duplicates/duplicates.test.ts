import { type FlagValues } from '@/backend/records/flags';
import { statuses } from '@/backend/records/leadStatuses';
import { configuratorPhone } from '@/backend/records/sampleDetails';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { Config } from '@/core/settings/config';
import { store } from '@/core/store/store';
import { textOf } from '@/core/values/selection';
import { createEnquiryWizard } from '@/features/enquiry/wizard/createEnquiryWizard';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';

const mockWay = jest.fn();
jest.mock('expo-router', () => ({
  router: { replace: (to: unknown) => mockWay(to), dismissTo: (to: unknown) => mockWay(to) },
}));

const lostPhone = '081311112222';

async function openWizard(flags: FlagValues = {}) {
  mockWay.mockClear();
  const backend = await signInApp('sales', { ENQUIRY_CONFIGURATOR: true, ...flags });
  const [lost] = backend.records.leads;
  if (!lost) throw new Error('There are no leads');
  Object.assign(lost, { Phone: lostPhone, Email: 'lost@example.com', status: Config.LOST_ID, variant: '' });
  const wizard = createEnquiryWizard({}, way => way());
  await wizard.forms[EnquiryStep.VEHICLE].lists?.load();
  const dialog = () => wizard.modalStateInformation.read().dialog;
  const models = () =>
    wizard.vehicleInformation.read().vehiclePreference.map(({ modelValue }) => textOf(modelValue));
  return { ...wizard, backend, lost, dialog, models };
}

test('the enquiry wizard warns only once that the customer already has an enquiry', async () => {
  const wizard = await openWizard();
  const { dialog, onPersonalInformationChange, checkForDuplicateBasedOnEmailAndPhone, models } = wizard;
  onPersonalInformationChange('MOBILE_NUMBER', configuratorPhone);
  const late = checkForDuplicateBasedOnEmailAndPhone(true);
  onPersonalInformationChange('MOBILE_NUMBER', '081200000001');
  await late;
  expect(dialog()).toBeNull();

  onPersonalInformationChange('MOBILE_NUMBER', configuratorPhone);
  await checkForDuplicateBasedOnEmailAndPhone(true);
  expect(dialog()).toBe('OPEN_ENQUIRY_EXISTS');
  Object.assign(wizard.modalStateInformation.read().duplicateEnquiryDetails ?? {}, {
    config_id: 'of that one',
    Email: '',
    variant: undefined, // an enquiry from another system may contain only the variant's code
  });
  onPersonalInformationChange('EMAIL', 'new@example.com');
  await wizard.takeOverExistingData();
  expect(wizard.personalInformation.read().email).toBe('new@example.com');
  expect(wizard.configuratorInformation.read().configId).toBe('');
  expect(wizard.personalInformation.read().customerFirstName).toBe(
    wizard.modalStateInformation.read().duplicateEnquiryDetails?.first_name,
  );
  expect(models()[0]).toBeTruthy();
  expect(textOf(wizard.vehicleInformation.read().vehiclePreference[0]?.variantValue)).toBeTruthy();

  // Next, the customer's online configurations are shown. The chosen one is linked to the enquiry.
  expect(dialog()).toBe('CONFIGURATIONS');
  await wizard.loadNextConfigurations();
  const [, , chosen] = wizard.configuratorInformation.read().configutorData;
  if (!chosen) throw new Error('There are no configurations');
  wizard.onFollowupInformationChange('QUOTATION_DETAILS', { total: '1' });
  wizard.onConfigSelect(chosen);
  expect([dialog(), models()[0]]).toEqual([null, chosen.model_name]);
  expect(wizard.followupInformation.read().quotationDetails).toBeNull(); // the quotation was for another vehicle
  wizard.onConfigSelect({ ...chosen, model_code: '' });
  expect(models()[0]).toBe(chosen.model_name);

  await checkForDuplicateBasedOnEmailAndPhone(true);
  expect(dialog()).toBeNull();
});

test('if the phone number is changed while more online configurations are loading, they don’t appear', async () => {
  const wizard = await openWizard();
  const configurations = () => wizard.configuratorInformation.read().configutorData;
  wizard.onPersonalInformationChange('MOBILE_NUMBER', configuratorPhone);
  await wizard.checkForDuplicateBasedOnEmailAndPhone(true);
  const firstPage = configurations();
  const nextPage = wizard.loadNextConfigurations();
  wizard.onPersonalInformationChange('MOBILE_NUMBER', '081200000001');
  await nextPage;
  expect(configurations()).toEqual(firstPage);
});

test('changing an enquiry’s vehicle removes the customer’s online vehicle configuration only if the user agrees', async () => {
  const wizard = await openWizard();
  const { models, dialog } = wizard;
  wizard.configuratorInformation.write({ configModal: 'Aruna' });
  wizard.onVehicleInformationChange('ADD_VEHICLE_PREFERENCE');
  const [model] = wizard.vehicleInformation.read().modelList ?? [];
  if (!model) throw new Error('There are no models');
  wizard.onVehiclePreferenceChange('MODEL_VALUE', { selectedList: [model], text: model.value }, 1);
  expect([dialog(), ...models()]).toEqual(['CONFIGURATION_BOUND', undefined, undefined]);
  wizard.removeConfiguration();
  expect([dialog(), ...models()]).toEqual([null, undefined, model.value]);
  expect(wizard.configuratorInformation.read().configModal).toBe('');
});

test('if the phone number is changed in the consent step, the wizard searches for enquiries with the new number', async () => {
  const wizard = await openWizard();
  const { dialog, onPersonalInformationChange, checkChangedContact, backend } = wizard;
  onPersonalInformationChange('EMAIL', 'new@example.com');
  await checkChangedContact();
  expect(dialog()).toBeNull();
  onPersonalInformationChange('EMAIL', 'lost@example.com ');
  backend.faults.add({ path: '/zep-enquiry/v1/leads/get-duplicate-enquiries', status: 500 });
  await checkChangedContact();
  onPersonalInformationChange('MOBILE_NUMBER', lostPhone);
  await checkChangedContact();
  expect(dialog()).toBe('LOST_ENQUIRY_EXISTS');
  wizard.progress.change({ currentStep: EnquiryStep.CONSENT });
  await wizard.takeOverExistingData();
  expect(wizard.progress.read().currentStep).toBe(EnquiryStep.PERSONAL);
});

test('"Cancel" opens the existing enquiry only if the user may see it', async () => {
  const wizard = await openWizard({ PREVENT_ENQUIRY_DETAILS_FOR_PREVIOUS_OWNER: true });
  const { dialog, lost, onPersonalInformationChange, checkForDuplicateBasedOnEmailAndPhone } = wizard;
  const cancelFor = async (owner_id: string | undefined) => {
    Object.assign(lost, { owner_id, status: statuses.warm.id });
    onPersonalInformationChange('MOBILE_NUMBER', lostPhone);
    await checkForDuplicateBasedOnEmailAndPhone(false);
    expect(dialog()).toBe('OPEN_ENQUIRY_EXISTS');
    wizard.cancelNewEnquiry();
    expect(dialog()).toBeNull();
    return mockWay.mock.calls.length;
  };
  expect(await cancelFor(`${lost.outlet_id}-somebody`)).toBe(0);
  await checkForDuplicateBasedOnEmailAndPhone(false);
  expect(dialog()).toBeNull(); // the number is still the same
  expect(await cancelFor(undefined)).toBe(1);
  expect(await cancelFor(store.getState().auth.userDetails.userId)).toBe(2);

  // If the enquiry is found in the consent step, "Cancel" always stays there. It doesn't come up again in the first one.
  onPersonalInformationChange('MOBILE_NUMBER', '');
  onPersonalInformationChange('EMAIL', 'lost@example.com');
  await wizard.checkChangedContact();
  expect(dialog()).toBe('OPEN_ENQUIRY_EXISTS');
  wizard.cancelNewEnquiry();
  await checkForDuplicateBasedOnEmailAndPhone(false);
  expect([dialog(), mockWay.mock.calls.length]).toEqual([null, 2]);
});

test('a lost enquiry can be reopened once its required fields are filled in', async () => {
  const wizard = await openWizard({ ADD_FOLLOWUP_VARIANT_MANDATORY: true });
  const { dialog, reopenEnquiry, lost } = wizard;
  wizard.onPersonalInformationChange('MOBILE_NUMBER', lostPhone);
  await wizard.checkForDuplicateBasedOnEmailAndPhone(true);
  await reopenEnquiry();
  expect([dialog(), toasts.length]).toEqual(['LOST_ENQUIRY_EXISTS', 1]);

  Object.assign(wizard.modalStateInformation.read().duplicateEnquiryDetails ?? {}, {
    variant: '1.2 Dasa MT',
    variant_code: 'ARN12M',
  });
  wizard.backend.faults.add({ path: '/zep-followup/v1/followup/post-followup', status: 500 });
  await reopenEnquiry();
  expect([dialog(), toasts.length]).toEqual(['LOST_ENQUIRY_EXISTS', 2]);

  // Simulate a colleague who has reopened the enquiry in the meantime.
  const { status } = lost;
  lost.status = statuses.warm.id;
  await reopenEnquiry();
  expect([dialog(), lost.status]).toEqual(['OPEN_ENQUIRY_EXISTS', statuses.warm.id]);
  lost.status = status;
  await reopenEnquiry();
  expect(mockWay).toHaveBeenCalledWith(expect.objectContaining({ params: { id: lost._id } }));
  expect(dialog()).toBeNull();
});

test.each([true, false])(
  'after a lost enquiry was reopened, it opens only if the user may see it (%j)',
  async isOwn => {
    const wizard = await openWizard({ PREVENT_ENQUIRY_DETAILS_FOR_PREVIOUS_OWNER: true });
    const { lost } = wizard;
    lost.owner_id = isOwn ? store.getState().auth.userDetails.userId : `${lost.outlet_id}-somebody`;
    wizard.onPersonalInformationChange('MOBILE_NUMBER', lostPhone);
    await wizard.checkForDuplicateBasedOnEmailAndPhone(true);
    await wizard.reopenEnquiry();
    expect(lost.status).toBe(Config.REQUEST_TO_REOPEN_ID);
    const details = expect.objectContaining({ params: { id: lost._id } });
    expect(mockWay.mock.calls).toEqual([[isOwn ? details : '/enquiry']]);
  },
);
