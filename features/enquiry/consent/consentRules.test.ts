import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { setIsInternetAvailable } from '@/core/store/app';
import { store } from '@/core/store/store';
import { createEnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type ConsentInformationType } from './consentState';
import { createConsentStep } from './consentStep';
import { convertConsentApiDataToConsentInformationType } from './storedConsents';
import { createVerification } from './verification';

async function openForm(flags: FlagValues = {}) {
  const backend = await signInApp('sales', {
    ENQUIRY_OTP_VERIFICATION: false,
    MANDATORY_CONSENT: false,
    ...flags,
  });
  const sections = createEnquirySections({});
  const given = () => {
    const isGiven = (name: string) => Reflect.get(sections.consentDetails.read(), name) === true;
    return Object.keys(sections.consentDetails.read()).filter(isGiven);
  };
  const { step, actions } = createConsentStep(sections);
  const fault = () => (step.validate() ? 'none' : toasts.at(-1)?.split('.').at(-1));
  return { ...step, ...actions, ...createVerification(sections), sections, backend, given, fault };
}

type Tick = Parameters<Awaited<ReturnType<typeof openForm>>['onConsentChange']>[0];
const channels: Tick[] = ['MARKETING_CONSENT_EMAIL', 'MARKETING_CONSENT_SMS', 'MARKETING_CONSENT_PHONE'];

test('the check box for all consents is ticked only if every single consent is ticked', async () => {
  const { onConsentChange, sections } = await openForm();
  const all = () => sections.consentDetails.read().allMarketingConsent;
  channels.forEach(type => onConsentChange(type, true));
  expect(all()).toBe(true);
  onConsentChange('MARKETING_CONSENT_SMS', false);
  expect(all()).toBe(false);
  onConsentChange('SELECT_ALL_MANDATORY_CONSENT', true);
  onConsentChange('MANDATORY_CONSENT_CALL_CENTER', false);
  expect(sections.consentDetails.read().allMandatoryConsent).toBe(false);

  const withPost = await openForm({
    MARKETING_CONSENT_POST: true,
    DEFAULT_MARKETING_CONSENT_DEALER_DISTRIBUTOR: true,
  });
  channels.forEach(type => withPost.onConsentChange(type, true));
  expect(withPost.sections.consentDetails.read()).toMatchObject({
    allMarketingConsent: false,
    marketingConsentFromDealership: true,
    marketingConsentFromDistributor: true,
  });
  withPost.onConsentChange('SELECT_ALL_MARKETING_CONSENT', false);
  expect(withPost.given()).toEqual([]);
});

test('stored consents are ticked in the consent form', () => {
  const stored = {
    marketing_email_consent: 1,
    marketing_sms_consent: 1,
    marketing_phone_consent: 1,
  } as const;
  expect(convertConsentApiDataToConsentInformationType(stored)).toMatchObject({
    marketingConsentSms: true,
    emailConsent: false,
    allMandatoryConsent: false,
  });
});

test.each([
  { hidden: [4], isAllGiven: true },
  { hidden: [], isAllGiven: false },
  { hidden: [1, 2, 3, 4], isAllGiven: false },
])(
  'if the consents $hidden are hidden, opening a draft sets the check box "all consents" to $isAllGiven',
  async ({ hidden, isAllGiven }) => {
    const { prefill, sections } = await openForm({ ENQUIRY_CONSENT_HIDE: hidden });
    prefill({
      share_personal_details_with_dealer: 1,
      privacy_policy_consent: 1,
      tnc_consent: 1,
      call_centre_consent: 0,
    });
    expect(sections.consentDetails.read().allMandatoryConsent).toBe(isAllGiven);
  },
);

const market: FlagValues = { CMP: true, MANDATORY_CONSENT: true, ENQUIRY_CONSENT_HIDE: [4] };
const mandatory = {
  mandatoryConsentDealership: true,
  mandatoryConsentPrivacyPolicy: true,
  mandatoryConsentTermsAndConditions: true,
};

test.each<[string, FlagValues, Partial<ConsentInformationType>, string]>([
  [
    'rejects a marketing consent with a channel but no sender',
    {},
    { marketingConsentEmail: true },
    'directMarketing',
  ],
  [
    'rejects a marketing consent with a sender but no channel',
    {},
    { marketingConsentFromDealership: true },
    'marketingChannels',
  ],
  ['accepts a form without marketing consent', {}, {}, 'none'],
  ['rejects a missing mandatory consent', market, {}, 'pleaseAcceptMandatoryConsent'],
  ['accepts a missing mandatory consent if its check box is hidden', market, mandatory, 'none'],
  [
    'accepts a missing mandatory consent if the enquiry’s source rules out consent',
    market,
    { isConsentDisabled: true },
    'none',
  ],
  [
    'rejects a form with neither a picture nor a signature',
    { EITHER_ENQUIRY_IMAGE_OR_SIGNATURE_MANDATORY: true },
    {},
    'pleaseUploadImageOrSignature',
  ],
])('the consent step %s', async (_case, flags, value, expected) => {
  const { sections, fault } = await openForm(flags);
  sections.consentDetails.write(value);
  expect(fault()).toBe(expected);
});

test('the consent step refuses an email address that was changed to one with a space inside', async () => {
  const { sections, fault } = await openForm();
  sections.personalInformation.change({ type: 'EMAIL', value: 'Ayu ayu@mail.id' });
  expect(fault()).toBe('validEmail');
});

test('after a phone number has changed, the customer must confirm the new number with a code', async () => {
  const flags = { ENQUIRY_OTP_VERIFICATION: true, SMS_MODULE: true };
  const { sections, fault, onGenerateOtpPhone, onVerifyOtp, backend } = await openForm(flags);
  const setNumber = (value: string) => sections.personalInformation.change({ type: 'MOBILE_NUMBER', value });
  expect(fault()).toBe('selectVerifyEmailorPhoneNumber');
  store.dispatch(setIsInternetAvailable(false));
  expect(fault()).toBe('none');
  store.dispatch(setIsInternetAvailable(true));

  setNumber('12');
  expect(await onGenerateOtpPhone()).toBe(false);
  setNumber('081298765432');
  expect(await onGenerateOtpPhone()).toBe(true);
  expect(await onVerifyOtp('000000')).toBe(false);

  backend.faults.add({ path: '/zep-enquiry/v1/restful/verify-user-otp', delay: 30 });
  const late = onVerifyOtp('123456');
  setNumber('081200000000');
  await late;
  expect(fault()).toBe('selectVerifyEmailorPhoneNumber');
  setNumber('081298765432');
  expect(await onVerifyOtp('123456')).toBe(true);
  expect(fault()).toBe('none');
});
