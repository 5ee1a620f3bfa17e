import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { createConsentUpdate } from './createConsentUpdate';

jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => {} } }));

const enquiryPath = '/zep-enquiry/v1/leads/get-lead-detail';
const consentPath = '/zep-enquiry/v1/leads/get-consent-data';
let waysOut = 0;

async function openUpdate() {
  waysOut = 0;
  const flags = { CMP: true, OPTIONAL_CONSENT: true, ZEP_CONSENT_SANDBOX: true };
  const backend = await signInApp('sales', flags);
  const [lead] = backend.records.leads;
  if (!lead?.user_key) throw new Error('The lead has no user key');
  const { user_key: key, outlet_id: outlet } = lead;
  backend.records.consents.set(key, { dealers: { [outlet]: { person: { marketing_sms_consent: 1 } } } });
  const stored = () => backend.records.consents.get(key)?.dealers?.[outlet]?.person;
  return { ...createConsentUpdate(lead._id, () => (waysOut += 1)), backend, stored };
}

test('consents are stored only if the customer has confirmed them with a code', async () => {
  const { storedConsents, onConsentChange, consentDetails, sendOtp, onVerifyOtp, state, stored } =
    await openUpdate();
  await storedConsents.load();
  expect(consentDetails.read().marketingConsentSms).toBe(true);
  onConsentChange('MARKETING_CONSENT_EMAIL', true);
  await sendOtp();
  expect(state.read().isCodeAsked).toBe(true);
  onConsentChange('MARKETING_CONSENT_PHONE', true);

  expect(await onVerifyOtp('000000')).toBe(false);
  expect(toasts).toHaveLength(1);
  expect(await onVerifyOtp('123456')).toBe(true);
  await until(() => waysOut === 1);
  expect(stored()).toMatchObject({
    marketing_email_consent: 1,
    marketing_sms_consent: 1,
    marketing_phone_consent: 0,
  });
});

test.each([enquiryPath, consentPath])(
  'stored consents stay unchanged if the request to %s fails',
  async path => {
    const { storedConsents, sendOtp, state, stored, backend } = await openUpdate();
    backend.faults.add({ path, status: 500 });
    await storedConsents.load();
    expect(storedConsents.read().failure).toBeDefined();
    await sendOtp();
    expect(state.read().isCodeAsked).toBe(false);
    await storedConsents.load();
    await sendOtp();
    expect(state.read().isCodeAsked).toBe(true);
    expect(stored()).toEqual({ marketing_sms_consent: 1 });
  },
);
