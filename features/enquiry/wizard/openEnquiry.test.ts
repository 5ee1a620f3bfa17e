import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { Config } from '@/core/settings/config';
import { setPotentialLeadDetails } from '@/core/store/app';
import { store } from '@/core/store/store';
import { createWizard } from './createWizard';
import { openEnquiry } from './openEnquiry';
import { Step } from './progress';
import { type EnquiryRouteParams } from './sections';

const mockBack = jest.fn();
jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => mockBack() } }));

async function open(
  route: EnquiryRouteParams,
  prepare: (backend: Awaited<ReturnType<typeof signInApp>>) => void = () => {},
) {
  mockBack.mockClear();
  const backend = await signInApp('manager', {
    FINANCE_TYPE: true,
    REASON_FOR_PURCHASE: true,
    ENQUIRY_TITLE: true,
    ENQUIRY_TITLE_MANDATORY: true,
  });
  prepare(backend);
  const wizard = createWizard(route, way => way());
  await openEnquiry(wizard);
  return { backend, wizard };
}

test('an enquiry that is opened and sent unchanged stays as it was, with a model that is no longer sold', async () => {
  const isLead = ({ _id }: { _id: string }) => _id === 'lead9';
  const { backend, wizard } = await open({ id: 'lead9' }, ({ records }) => {
    const unsold = { model_third_preference_code: 'OLD', model_third_preference: 'Of yesterday' };
    Object.assign(records.leads.find(isLead) ?? {}, unsold);
  });
  const before = Object.entries(backend.records.leads.find(isLead) ?? {});
  await wizard.editEnquiry();
  expect(toasts).toEqual(['success: Enquiry updated']);
  // Levels are named in the user's language, a number comes back as text.
  const isReworded = (key: string) => /address_line_\d_name|quantity/.test(key);
  expect(backend.records.leads.find(isLead)).toMatchObject(
    Object.fromEntries(before.filter(([key]) => !isReworded(key))),
  );
});

test('a field that a record lacks isn’t asked for later; a source that rules consent out does so again', async () => {
  const { wizard } = await open({ id: 'lead1' }, ({ records }) => {
    const [lead] = records.leads;
    Object.assign(lead ?? {}, { title: undefined, lead_source_id: Config.INBOUND_CALLS_SOURCE_ID });
  });
  expect(wizard.personalInformation.read().title).toBeUndefined();
  expect(wizard.consentDetails.read().isConsentDisabled).toBe(true);
  expect(wizard.progress.read().awaitingPrefill).toEqual([]);
  expect(wizard.validateOnNextClick(Step.PERSONAL)).toBe(true);
  wizard.onPersonalInformationChange('TITLE', '');
  expect(wizard.validateOnNextClick(Step.PERSONAL)).toBe(false);
});

test('a potential lead brings its customer and model; whoever isn’t found leads back', async () => {
  const potentialLead = { _id: 'p1', first_name: 'Ayu', Phone: '081234567000', model_code: 'ARN' };
  const { wizard } = await open({}, () => store.dispatch(setPotentialLeadDetails(potentialLead)));
  expect(wizard.personalInformation.read()).toMatchObject({ customerFirstName: 'Ayu', email: undefined });
  expect(wizard.vehicleInformation.read().vehiclePreference[0]?.modelValue?.text).toBe('Aruna');
  store.dispatch(setPotentialLeadDetails(null));

  await open({ id: 'nobody' });
  expect(toasts).toHaveLength(1);
  expect(mockBack).toHaveBeenCalledTimes(1);
});
