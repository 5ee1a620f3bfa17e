import { chosen } from '@/backend/chosen';
import { features, type FlagValues } from '@/backend/records/flags';
import { placeFields } from '@/backend/records/sampleDetails';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { corporateFields } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { growthBookClient } from '@/core/settings/flagClient';
import { enteredValues } from '@/features/enquiry/personal/personalStepState';
import { createEnquiryWizard, type EnquiryWizard } from '@/features/enquiry/wizard/createEnquiryWizard';
import { openEnquiry } from '@/features/enquiry/wizard/openEnquiry';
import { allShown } from '@/features/enquiry/wizard/testing/filledSteps';

const mockLeave = jest.fn();
jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => mockLeave() } }));

type Case = {
  flags?: FlagValues;
  /** Changes to the sample lead, which is a company that gives its vehicle in exchange */
  record?: object;
  /** Path of a list that fails to load when the form is opened */
  failing?: string;
  change: (wizard: EnquiryWizard) => unknown;
  /** Fields that somebody else saves while the form is open */
  theirs?: object;
  /** Fields of the stored enquiry that differ after it was saved. Missing if saving is refused */
  saved?: object;
};

/** Settings that hide every optional field, and treat companies as private customers */
const allHidden: FlagValues = {
  ...Object.fromEntries(Object.keys(allShown).map(key => [key, false])),
  CUSTOMER_NAME_CONFIG: ['CUSTOMER_FIRST_NAME'],
  ID_CONFIGURATIONS: { customerCorporateId: 'another' },
};

const withoutValues = (fields: string[]) => Object.fromEntries(fields.map(field => [field, undefined]));

const personal =
  (...change: Parameters<EnquiryWizard['onPersonalInformationChange']>) =>
  (wizard: EnquiryWizard) =>
    wizard.onPersonalInformationChange(...change);
const vehicle =
  (...change: Parameters<EnquiryWizard['onVehicleInformationChange']>) =>
  (wizard: EnquiryWizard) =>
    wizard.onVehicleInformationChange(...change);

/** Changes a field after new settings have arrived while the form was open. */
const changeSalutationWith = (flags: FlagValues) => async (wizard: EnquiryWizard) => {
  await growthBookClient.setPayload({ features: features('http://dealership.example', flags) });
  wizard.onPersonalInformationChange('SALUTATION', 'Ibu');
};

test.each<[string, Case]>([
  [
    'changing a company’s phone number keeps the quantity that a colleague has changed in the meantime',
    {
      change: personal('CORPORATE_PHONE_NUMBER', '081200000003'),
      theirs: { quantity: '30' },
      saved: { quantity: '30', corporate_phone_number: '081200000003' },
    },
  ],
  [
    'changing an address is refused if a colleague has changed it in the meantime',
    {
      change: wizard => wizard.customerAddress.onAddressLineChange(0, 'Jl. Mawar 1'),
      theirs: { address_line_1: 'Jl. Melati 21' },
    },
  ],
  [
    'changing the field “first-time buyer” is refused if a colleague has changed the customer’s old vehicle',
    {
      change: vehicle('FIRST_TIME_KARVON_BUYER_VALUE', chosen('0')),
      theirs: { old_vehical_year: '1999' },
    },
  ],
  [
    'an enquiry can’t be edited any more if a colleague has created a pre-booking for it while the form was open',
    { change: personal('SALUTATION', 'Ibu'), theirs: { prebooking_doc_id: 'prebooking1' } },
  ],
  [
    'if an enquiry has no title, the default title “Mr.” is saved when the user chooses it',
    { record: { title: undefined }, change: personal('TITLE', 'Mr.'), saved: { title: 'Mr.' } },
  ],
  [
    'changing the postal code keeps the hidden address lines',
    {
      flags: { ADDRESS_LINE_CONFIG: [1] },
      record: { address_line_2: 'RT 05 RW 02' },
      change: wizard => wizard.customerAddress.onAddressLevelChange(4, chosen('P', '12345')),
      saved: { address_line_7_code: 'P', address_line_7_value: '12345' },
    },
  ],
  [
    'changing the province clears the hidden city and district',
    {
      flags: { ADDRESS_LEVEL_CONFIG: [1] },
      change: wizard => wizard.customerAddress.onAddressLevelChange(0, chosen('jawa-barat', 'Jawa Barat')),
      saved: {
        ...withoutValues(Object.keys(placeFields('address_line', 'Tebet Barat'))),
        ...{
          address_line_3_code: 'jawa-barat',
          address_line_3_name: 'Province',
          address_line_3_value: 'Jawa Barat',
        },
      },
    },
  ],
  [
    'changing the model clears a variant that is stored without a name',
    {
      flags: { ENQUIRY_CONFIGURATOR: false },
      record: { variant_code: 'GONE', variant: undefined },
      change: wizard => wizard.onVehiclePreferenceChange('MODEL_VALUE', chosen('ARN', 'Aruna'), 0),
      saved: {
        ...{ model_code: 'ARN', model: 'Aruna' },
        ...withoutValues(['variant_code', 'variant', 'color_code', 'color']),
      },
    },
  ],
  [
    'changing the make of the old vehicle keeps the hidden field “scrapping programme”',
    {
      flags: { SCRAPPING_PROGRAM: false },
      record: { scrapping_program: 1 },
      change: vehicle('EXCHANGE_MANUFACTURE_VALUE', chosen('OTH', 'Another')),
      saved: {
        ...{ manufacturer_code: 'OTH', manufacturer: 'Another' },
        ...withoutValues(['old_model_code', 'old_model', 'old_variant_code', 'old_variant']),
        ...withoutValues(['old_color_code', 'old_color']),
      },
    },
  ],
  [
    'if the customer types couldn’t be loaded, choosing “Corporate” keeps the company fields',
    {
      record: { customer_type: undefined },
      failing: '/zep-enquiry/v1/leads/get-customer-type',
      change: personal('CUSTOMER_TYPE_VALUE', chosen('2', 'Corporate')),
      saved: { customer_type: 'Corporate' },
    },
  ],
  [
    'changing the customer type to “Individual” clears all company fields, even hidden ones',
    {
      flags: { INDUSTRY: false },
      record: { industry: 'Tea' },
      change: personal('CUSTOMER_TYPE_VALUE', chosen('1', 'Individual')),
      saved: {
        ...withoutValues(Object.keys(corporateFields)),
        customer_type_id: '1',
        customer_type: 'Individual',
      },
    },
  ],
  [
    'if feature flags hide fields after the form was opened, saving the form keeps their values',
    { change: changeSalutationWith(allHidden), saved: { salutation: 'Ibu' } },
  ],
  [
    'if feature flags show more fields after the form was opened, saving the form keeps their values',
    {
      flags: { ...allHidden, ID_CONFIGURATIONS: { customerCorporateId: '2' } },
      change: changeSalutationWith(allShown),
      saved: { salutation: 'Ibu' },
    },
  ],
])('%s', async (_, { flags, record, failing, change, theirs, saved }) => {
  mockLeave.mockClear();
  const backend = await signInApp('manager', { ...allShown, ENQUIRY_OTP_VERIFICATION: false, ...flags });
  const lead = backend.records.leads.find(({ _id }) => _id === 'lead9');
  if (!lead) throw new Error('The sample has changed');
  Object.assign(lead, record);
  if (failing) backend.faults.add({ path: failing, status: 500 });
  const wizard = createEnquiryWizard({ id: lead._id }, way => way());
  await openEnquiry(wizard);
  await change(wizard);
  Object.assign(lead, theirs);
  const before = structuredClone(lead);
  const entered = enteredValues(wizard.personalInformation.read());

  await wizard.editEnquiry();
  expect(toasts).toEqual([saved ? 'success: Enquiry updated' : expect.stringMatching(/^error: /)]);
  expect(lead).toEqual({
    ...before,
    ...(saved && { platform_source: 'DA_M', business_id: Config.BUSINESS_ID }),
    ...saved,
  });
  expect(mockLeave).toHaveBeenCalledTimes(saved ? 1 : 0);
  expect(enteredValues(wizard.personalInformation.read())).toBe(entered);
});
