import { Config } from '@/core/settings/config';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { createEnquiryWizard } from '@/features/enquiry/wizard/createEnquiryWizard';
import { configure } from '@/services/testing/cannedAnswers';
import { defaultVehiclePreferenceValue } from '@/widgets/vehicles/vehicleChoice';
import { generateCreateEnquiryPayload } from './enquiryPayload';

jest.mock('expo-router', () => ({}));

function chosen<More extends object>(_id: string, more?: More): SelectionValue<OptionItem & More> {
  const item = Object.assign({ _id, value: `text of ${_id}` }, more);
  return { selectedList: [item], text: item.value };
}

const names = { CUSTOMER_NAME_CONFIG: ['CUSTOMER_FIRST_NAME', 'CUSTOMER_LAST_NAME'] };
const on = (...keys: string[]) => Object.fromEntries(keys.map(key => [key, true]));

async function wizardWith(flags: Record<string, unknown> = {}) {
  await configure({ ...names, ...flags });
  store.dispatch(setAuthData({ currentOutlet: { _id: '7001001', name: 'Karvon Jakarta' } }));
  const wizard = createEnquiryWizard({}, () => {});
  const create = () => generateCreateEnquiryPayload(wizard.forms);
  return { wizard, create };
}

test('an enquiry is sent without the fields that weren’t filled in', async () => {
  const { wizard, create } = await wizardWith();
  wizard.personalInformation.write({
    customerFirstName: 'Ayu',
    customerMiddleName: 'unasked',
    email: ' ayu@example.com ',
  });
  const body = create();
  expect(body).toMatchObject({
    outletId: '7001001',
    title: 'Mr.',
    first_name: 'Ayu',
    last_name: '',
    Email: 'ayu@example.com',
    email_consent: 1,
    phone_consent: 0,
    cmp_labels: {},
    model_secondary_preference_code: null,
    want_to_exchange: 0,
    modelList: [],
    test_drive_distance: 0,
  });
  for (const absent of [
    'middle_name',
    'status',
    'owner_id',
    'likely_purchase_date',
    'test_drive_date',
    'existing_karvon_customer',
  ]) {
    expect(body).not.toHaveProperty(absent);
  }
});

const corporate = {
  customerTypeValue: chosen('2'),
  quantity: '3',
  corporateName: '',
  corporateEmail: 'a@b.co ',
};
const fleet = { ...corporate, customerTypeValue: chosen(Config.CUSTOMER_TYPE_FLEET) };

test.each([
  [
    'a company’s enquiry is sent with all company fields, even empty ones',
    corporate,
    { quantity: '3', corporate_name: '', corporate_email: 'a@b.co', company_vat_number: '' },
  ],
  [
    'a fleet customer’s enquiry is sent with only the company fields that were filled in',
    fleet,
    { quantity: '3', corporate_email: 'a@b.co' },
  ],
  [
    'a private customer’s enquiry is sent without company fields',
    { ...corporate, customerTypeValue: chosen('1') },
    {},
  ],
])('%s', async (_, personal, expected) => {
  const { wizard, create } = await wizardWith();
  wizard.personalInformation.write(personal);
  const companyFields = Object.entries(create()).filter(([field]) =>
    /^(quantity|corp.*(name|email)|company_vat)/.test(field),
  );
  expect(Object.fromEntries(companyFields)).toStrictEqual(expected);
});

test('an enquiry is sent with the label that the customer saw beside each consent', async () => {
  const ticks = ['MARKETING_CONSENT_FOR_RESEARCH', 'PRIVACY_POLICY_CHECKBOX_IN_CONSENT_INFORMATION'];
  const { wizard, create } = await wizardWith({
    ...on('CMP', 'OPTIONAL_CONSENT', 'MANDATORY_CONSENT', ...ticks),
    ENQUIRY_CONSENT_HIDE: [2, 3],
  });
  wizard.consentDetails.write({ marketingConsentFromDealership: true });
  const body = create();
  expect(body).toMatchObject({
    marketing_consent_via_dealer: 1,
    direct_marketing_consent: 1,
    tnc_consent: 0,
  });
  expect(body.cmp_labels).toEqual({
    marketing_email_consent: expect.stringMatching(/email$/),
    marketing_sms_consent: expect.stringMatching(/sms$/),
    marketing_phone_consent: expect.stringMatching(/phone$/),
    marketing_consent_via_dealer: expect.stringMatching(/marketingByKarvonConsent$/),
    marketing_consent_via_distributor: expect.stringMatching(/marketingByKarvonDealerConsent$/),
    marketing_for_research_consent: expect.stringMatching(/marketingForResearchConsent$/),
    privacy_policy_consent: expect.stringMatching(/privacyNoticeConsent$/),
    share_personal_details_with_dealer: expect.stringMatching(/dataToSendToDealerConsent Karvon Jakarta$/),
    call_centre_consent: expect.stringMatching(/callCenterConsent$/),
  });
  const ruleOut = (value: boolean) => wizard.consentDetails.change({ type: 'CONSENT_DISABLED', value });
  ruleOut(true);
  expect(create()).toMatchObject({
    marketing_consent_via_dealer: 0,
    direct_marketing_consent: 0,
    cmp_labels: {},
  });
  ruleOut(false); // as if the user had corrected a wrong source
  expect(create()).toEqual(body);
});

test('an enquiry is sent with separate fields for the test-drive vehicle and the preferred vehicle', async () => {
  const { wizard, create } = await wizardWith(on('TEST_DRIVE_VEHICLE', 'TEST_DRIVE_CHECKBOX_FEATURE'));
  const item = { vehicleId: 'TD1', registrationNo: 'B 1 KRV', modelName: 'Aruna', variantName: 'Sport' };
  const vehicle = { testDriveVehicleValue: chosen('TD1', { item }), modelValue: chosen('ARN') };
  wizard.vehicleInformation.change({
    type: 'VEHICLE_PREFERENCE',
    value: [{ ...defaultVehiclePreferenceValue, modelValue: chosen('CKR') }],
  });
  wizard.followupInformation.change({ type: 'TEST_DRIVE_CHECKBOX', value: true });
  wizard.followupInformation.change({
    type: 'UPDATE_PREFERENCE',
    value: { index: 0, fields: { ...vehicle, distance: '12' } },
  });
  expect(create()).not.toHaveProperty('test_drive_model_code');

  wizard.followupInformation.change({
    type: 'NEXT_FOLLOWUP_STAGE_VALUE',
    value: chosen(Config.TEST_DRIVE_ID),
  });
  wizard.testDriveDetails.write({ ...vehicle, distance: '99' });
  expect(create()).toMatchObject({
    model_code: 'CKR',
    test_drive_model_code: 'ARN',
    test_drive_model_id: 'TD1',
    test_drive_variant: 'Sport  - B 1 KRV',
    test_drive_distance: 12,
    modelList: [{ model_code: 'ARN', variant: 'Sport - B 1 KRV', test_drive_distance: 12 }],
  });
});
