import { signInApp } from '@/backend/signedInApp';
import * as consents from './consents';
import { answer, configure } from './testing/cannedAnswers';
import { testEvery } from './testing/everyOperation';
import { verifyRestfulCmpUserOtp } from './zep/oneTimePasswords';

const outlet = '7001001';
const Phone = '081298765432';
const change = { marketing_email_consent: 1, email_consent: 1, phone_consent: 0 } as const;
const given = { data: { email: true, phone: false }, allConsents: change };

describe("the operations for a customer's consents", () => {
  beforeAll(async () => {
    const { records } = await signInApp('sales');
    Object.assign(records.leads[0] ?? {}, { Phone, user_key: 'a/b?c' });
  });

  testEvery(consents, {
    postCmpUpdationLink: [ask => ask({ id: 'lead1', phone: Phone }), { message: `Link sent to ${Phone}` }],
    postSendConsentOtp: [
      ask => ask({ country: 'IDN', lead_id: 'lead1', template: 'dlra_update_consent', cmp_data: change }),
      { data: { Phone } },
    ],
    postUpdateConsentData: [
      async ask => {
        const update = {
          ...change,
          country: 'IDN',
          user_key: 'a/b?c',
          lead_id: 'lead1',
          lead_mode_id: '1666858544194',
          lead_mode: 'Dealora APP',
          outlet_id: outlet,
          Phone,
          isDealora: true,
        } as const;
        expect(await ask(update)).toMatchObject({ error: true });
        await verifyRestfulCmpUserOtp({ country: 'IDN', Phone, otp: 123456 });
        return ask(update);
      },
      {},
    ],
    fetchConsentFromZEPSandBox: [ask => ask('a/b?c'), given],
    fetchConsentFromEnsighten: [ask => ask('a/b?c'), given],
    fetchConsentDetails: [ask => ask('nobody'), { data: { email: false, phone: false }, allConsents: {} }],
  });
});

const person = { email_consent: 1 };

test.each([
  ['the distributor’s entry, not the general one', { distributor: { TVQ: { person } }, person: {} }, person],
  ['the empty entry of the outlet', { dealers: { [outlet]: {} }, distributor: { TVQ: { person } } }, {}],
  ['the general entry, not from another outlet', { dealers: { other: { person: {} } }, person }, person],
  ['a partly invalid entry', { person: { email_consent: '1', phone_consent: 1 } }, { phone_consent: 1 }],
  ['an empty response', '', {}],
])("a customer's consents are read from %s", async (_case, body, allConsents) => {
  await signInApp('sales');
  await configure({ CONSENT_URL: 'https://consents.example/' });
  answer(() => ({ body }));
  expect(await consents.fetchConsentDetails('key')).toMatchObject({
    error: false,
    allConsents,
    data: { email: allConsents === person },
  });
});

test("if no URL for consents is configured, loading a customer's consents fails", async () => {
  await signInApp('sales');
  await configure();
  answer(() => ({ body: '<html></html>' }));
  expect(await consents.fetchConsentDetails('key')).toMatchObject({ error: true });
});
