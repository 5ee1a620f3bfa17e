import { createCipheriv, randomBytes } from 'node:crypto';
import { setIsInternetAvailable } from '@/core/store/app';
import { setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { deployment } from '@/platform/deployment';
import {
  configureGrowthBookCache,
  getCachedFeatures,
  growthBookClient,
  removeGrowthBookAttributesForUser,
  setGrowthBookAttributesForUser,
} from './flagClient';
import { generateMandatoryStarGrowthBook, getValueFromGrowthBook, isOn } from './remoteSettings';

const define = (values: Record<string, unknown>) =>
  growthBookClient.setPayload({
    features: Object.fromEntries(
      Object.entries(values).map(([key, defaultValue]) => [key, { defaultValue }]),
    ),
  });

function encrypt(features: object) {
  const iv = randomBytes(16);
  const cipher = createCipheriv(
    'aes-128-cbc',
    Buffer.from(deployment.GROWTHBOOK_DECRYPTION_KEY, 'base64'),
    iv,
  );
  const data = Buffer.concat([cipher.update(JSON.stringify(features)), cipher.final()]);
  return `${iv.toString('base64')}.${data.toString('base64')}`;
}

test.each([
  [true, true],
  [1, true],
  ['false', true],
  [[], true],
  [false, false],
  [0, false],
  ['', false],
  [null, false],
])('a feature switch with the remote value %j is read as %s', async (value, expected) => {
  await define({ CALL_LOG: value });
  expect(isOn('CALL_LOG')).toBe(expected);
  expect(isOn('CHAT_BOT')).toBe(false);
});

test('a setting without a remote value has its default value', async () => {
  await define({
    ENQUIRY_OTP_TIMER: 2,
    DEALER_SEPARATOR: null,
    ADDRESS_LINE_CONFIG: 'one, two',
    MAX_MOBILE_NUMBER_LIMIT: '13',
    NEXT_FOLLOWUP_EXTENDED_DAYS: '07',
  });
  expect(getValueFromGrowthBook('ENQUIRY_OTP_TIMER', 9)).toBe(2);
  expect(getValueFromGrowthBook('DEALER_SEPARATOR')).toBe('-');
  expect(getValueFromGrowthBook('DEALER_SEPARATOR', '')).toBe('-');
  expect(getValueFromGrowthBook('DEALER_SEPARATOR', '/')).toBe('/');
  expect(getValueFromGrowthBook('ADDRESS_LINE_CONFIG')).toEqual([1, 2]);
  expect(getValueFromGrowthBook('MAX_MOBILE_NUMBER_LIMIT')).toBe(13);
  expect(getValueFromGrowthBook('NEXT_FOLLOWUP_EXTENDED_DAYS')).toBe(7);
  expect(getValueFromGrowthBook('CHAT_BOT_URL')).toBeUndefined();
});

test('if parts of a remote setting have the wrong type, these parts are ignored', async () => {
  const stored = { enquiryStatusToDisable: null, prebookingStatusToDisable: [7], more: 1 };
  await define({
    PREBOOKING_CANCEL_DISABLE_BUTTONS_STATUSES: stored,
    EMI_CALCULATOR_CONFIGURATION: { maxMonths: '48', minMonths: {} },
    APP_UPDATE: { ANDROID_CURRENT_VERSION: 2, IS_FORCE_UPDATE: 'true' },
    PREBOOKING_STEP_CONFIG: ['3', null, {}, 1],
  });
  const settings = getValueFromGrowthBook('PREBOOKING_CANCEL_DISABLE_BUTTONS_STATUSES');
  expect(settings).toEqual({ prebookingStatusToDisable: ['7'], more: 1 });
  expect(getValueFromGrowthBook('EMI_CALCULATOR_CONFIGURATION')).toEqual({ maxMonths: 48 });
  expect(getValueFromGrowthBook('APP_UPDATE')).toEqual({
    ANDROID_CURRENT_VERSION: '2',
    IS_FORCE_UPDATE: true,
  });
  expect(getValueFromGrowthBook('PREBOOKING_STEP_CONFIG')).toEqual([3, 1]);
});

test('a setting without a default value is undefined if its remote value has the wrong type', async () => {
  await define({ DPO_EMAIL_ID: { email: 'dpo' }, CHAT_BOT_URL: 5, CLOUD_CONFIGURATION: { REGION: [] } });
  expect(getValueFromGrowthBook('DPO_EMAIL_ID')).toBeUndefined();
  expect(getValueFromGrowthBook('CHAT_BOT_URL')).toBe('5');
  expect(getValueFromGrowthBook('CLOUD_CONFIGURATION')).toEqual({});
});

test("while the app is offline, the address levels of an enquiry (such as the province) aren't required", async () => {
  await define({ ENQUIRY_ADDRESS_LEVEL_CONFIG: [5, 1], ADDRESS_LEVEL_CONFIG: [5, 1] });
  expect(getValueFromGrowthBook('ENQUIRY_ADDRESS_LEVEL_CONFIG')).toEqual([]);
  expect(getValueFromGrowthBook('ADDRESS_LEVEL_CONFIG')).toEqual([5, 1]);
  store.dispatch(setIsInternetAvailable(true));
  expect(getValueFromGrowthBook('ENQUIRY_ADDRESS_LEVEL_CONFIG')).toEqual([5, 1]);
});

test('a required field has a star before or after its label, depending on the market', async () => {
  const label = { module: 'ENQUIRY_EMAIL', text: 'Email' } as const;
  await define({ ENQUIRY_EMAIL_MANDATORY: true });
  expect(generateMandatoryStarGrowthBook(label)).toBe('Email *');
  expect(generateMandatoryStarGrowthBook({ ...label, skipStar: true, forceStar: true })).toBe('Email');
  await define({ MANDATORY_PREFIX: true });
  expect(generateMandatoryStarGrowthBook(label)).toBe('Email');
  expect(generateMandatoryStarGrowthBook({ ...label, forceStar: true })).toBe('* Email');
});

test('encrypted feature flags can be read on devices without the Web Crypto API', async () => {
  const encryptedFeatures = encrypt({
    EXPORT_LEADS: { defaultValue: false, rules: [{ condition: { role: 'SM' }, force: true }] },
  });
  const { crypto } = globalThis;
  Object.defineProperty(globalThis, 'crypto', { value: undefined, configurable: true, writable: true });
  await growthBookClient.setPayload({ encryptedFeatures });
  globalThis.crypto = crypto;

  store.dispatch(setSpecificUserDetails({ designation: 'SM' }));
  setGrowthBookAttributesForUser();
  expect(isOn('EXPORT_LEADS')).toBe(true);
  removeGrowthBookAttributesForUser();
  expect(isOn('EXPORT_LEADS')).toBe(false);
  expect(growthBookClient.getAttributes()).toEqual({ countryCode: 'IDN', os: 'android' });

  await configureGrowthBookCache();
  expect(await getCachedFeatures()).toBe(encryptedFeatures);
});

test("if new feature flags can't be read, the current flags are kept", async () => {
  const answerWith = async (payload: object) => {
    globalThis.fetch = async () => Response.json(payload);
    await growthBookClient.refreshFeatures({ skipCache: true });
    await configureGrowthBookCache();
  };
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const encryptedFeatures = encrypt({ CALL_LOG: { defaultValue: true } });
  await answerWith({ features: {}, encryptedFeatures });
  await answerWith({ features: {}, encryptedFeatures: 'of.another.key' });
  await answerWith({ features: {} });
  expect(isOn('CALL_LOG')).toBe(true);
  expect(await getCachedFeatures()).toBe(encryptedFeatures);
});
