import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { textOf } from '@/core/values/selection';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { createPrebookingWizard } from '@/features/prebookings/wizard/createPrebookingWizard';
import { type PrebookingRouteParams, resolveEntry } from '@/features/prebookings/wizard/entry';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type PrebookingAddress } from '@/services/zep/prebookingRecord';

jest.mock('expo-router', () => ({}));

const billing: PrebookingAddress = {
  address_line_1: 'Jl. Melati 12',
  address_line_3_code: 'dki-jakarta',
  address_line_3_name: 'Province',
  address_line_3_value: 'DKI Jakarta',
  id_proof_1_id: 'GONE',
  id_proof_1_name: 'A document that is no longer offered',
  id_proof_1_value: '3171',
  id_proof_1_url: 'bill.png',
};

const shipping: PrebookingAddress = {
  first_name: 'Sari',
  address_line_1: 'Jl. Dago 5',
  address_line_2: 'Bandung',
  id_proof_2_id: 'KTP',
  id_proof_2_name: 'KTP',
  id_proof_2_value: '3273',
  id_proof_2_url: 'delivery.png',
};

const shown = { PREBOOKING_DOCUMENT_PICKUP_TYPE_1: true, PREBOOKING_DOCUMENT_PICKUP_TYPE_2: true };
const hidden = { PREBOOKING_DOCUMENT_PICKUP_TYPE_1: false, PREBOOKING_DOCUMENT_PICKUP_TYPE_2: false };

async function openEdit(stored: Partial<StoredPrebooking>, flags: FlagValues = shown) {
  const asked = { PREBOOKING_SHIPPING_FIRST_NAME: true, PREBOOKING_OTP_VERIFICATION: false };
  const { records } = await signInApp('manager', { ...asked, ...flags });
  const [record] = records.prebookings;
  if (!record) throw new Error('The sample has no pre-booking');
  Object.assign(record, stored);
  const route = { id: record._id, from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' };
  const wizard = createPrebookingWizard(resolveEntry(route, null), () => {});
  await wizard.source.load();
  await wizard.isOpen();
  const saved = async () => {
    await wizard.onCreatePrebookingClick();
    return record.address;
  };
  return { ...wizard, saved, files: wizard.forms[2].files };
}

test('opening and saving a pre-booking doesn’t add the province and city that the form finds by postal code', async () => {
  const bill = { address_line_7_code: 'somewhere/40135', address_line_7_value: '40135' };
  const { billingAddress, saved } = await openEdit(
    { address: [bill], isSameAsBillingAddress: true },
    { ADDRESS_LEVEL_CONFIG: [5, 1, 2] },
  );
  await until(() => !!billingAddress.levels.read()[2]?.addressLevelValue);
  expect(await saved()).toEqual([bill]);
});

test('changing one line of an address keeps its other fields, even hidden ones', async () => {
  // The form doesn't show the place in `address_line_8`, because the market's addresses have no such level.
  const bill = {
    ...billing,
    address_line_8_code: 'tebet',
    address_line_8_value: 'Tebet',
    id_proof_2_value: '7',
  };
  const { billingAddress, saved } = await openEdit(
    { address: [bill, shipping], isSameAsBillingAddress: false },
    hidden,
  );
  billingAddress.onAddressLineChange(0, 'Jl. Melati 14');
  expect(await saved()).toEqual([{ ...bill, address_line_1: 'Jl. Melati 14' }, shipping]);
});

test('one person’s identity documents are never saved with another person’s address', async () => {
  const same = await openEdit({ address: [billing, shipping], isSameAsBillingAddress: true }, hidden);
  same.onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', false);
  expect((await same.saved())?.[1]).not.toHaveProperty('id_proof_2_url');

  const apart = await openEdit({ address: [billing, shipping], isSameAsBillingAddress: false });
  apart.onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', true);
  expect(apart.files?.()).toHaveLength(1);
  expect(await apart.saved()).toEqual([billing, billing]);
});

test('a cleared address line and a new picture of an identity document are saved', async () => {
  const { saved, files, billingAddress, onAddressInformationChange } = await openEdit({
    address: [billing, billing],
    isSameAsBillingAddress: true,
  });
  const base64 = `data:image/jpeg;base64,${btoa('card')}`;
  const picture = { uri: base64, base64 };
  billingAddress.onAddressLineChange(0, '');
  onAddressInformationChange('BILLING_ID_TYPE_1_DOCUMENT', [picture]);
  expect(files?.()).toMatchObject([{ file: picture, isNeeded: true }]);
  const [bill] = (await saved()) ?? [];
  expect(bill).toMatchObject({ id_proof_1_url: expect.stringMatching(/^https.*id-proofs/) });
  expect(bill).not.toHaveProperty('address_line_1');
});

const untyped = { ...billing, id_proof_1_id: undefined, id_proof_1_name: undefined };

test.each([
  ['with', billing],
  ['without', untyped],
])('a removed picture of an identity document %s a type isn’t stored any more', async (_, bill) => {
  const { saved, onAddressInformationChange } = await openEdit({ address: [bill, shipping] });
  onAddressInformationChange('BILLING_ID_TYPE_1_DOCUMENT', []);
  const { id_proof_1_url: picture, ...others } = bill;
  expect(picture).toBeDefined();
  expect(await saved()).toEqual([others, shipping]);
});

test.each([{}, { id_proof_1_id: 'KTP' }, { id_proof_1_name: 'KTP' }])(
  'a new number or picture of an identity document needs a document type, even if the stored type is %j',
  async type => {
    const stored = { ...untyped, ...type };
    const picture = { uri: 'file:///card.jpg' };
    const error = 'error: testDriveDetails.errors.documentType1';
    const flags = { ...shown, PREBOOKING_DOCUMENT_TYPE_1_MANDATORY: false };
    const { forms, onAddressInformationChange } = await openEdit({ address: [stored, shipping] }, flags);
    const isAsked = () => {
      toasts.length = 0;
      return !forms[2].validate() && toasts.at(-1) === error;
    };
    expect(isAsked()).toBe(false); // nobody has touched the stored document, although it lacks its type
    onAddressInformationChange('BILLING_ID_TYPE_1_NUMBER', '3172');
    expect(isAsked()).toBe(true);
    onAddressInformationChange('BILLING_ID_TYPE_1_NUMBER', '3171');
    expect(isAsked()).toBe(false);
    onAddressInformationChange('SHIPPING_ID_TYPE_1_DOCUMENT', [picture]);
    expect(isAsked()).toBe(true);
    onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', true);
    expect(isAsked()).toBe(false);
  },
);

test.each((['NEWER', 'OLDER'] as const).flatMap(kind => [true, false].map(isSame => ({ kind, isSame }))))(
  'without any address, drafts and pre-bookings keep whether the addresses are the same (%j)',
  async ({ kind, isSame }) => {
    const { records } = await signInApp('general', { PREBOOKING_OTP_VERIFICATION: false });
    const lead = records.leads.find(({ _id }) => _id === 'lead5');
    for (const name of Object.keys(lead ?? {}).filter(key => key.startsWith('address_line'))) {
      Reflect.deleteProperty(lead ?? {}, name);
    }
    const open = async (route: PrebookingRouteParams) => {
      const wizard = createPrebookingWizard(resolveEntry(route, null, kind), () => {});
      await wizard.source.load();
      await wizard.isOpen();
      return wizard;
    };
    const lastDraft = () => [...records.drafts.values()].at(-1);

    const first = await open({ id: 'lead5', from: 'CREATE_PREBOOKING_FROM_ENQUIRY' });
    first.onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', !isSame);
    await first.onSaveAsDraftClick();
    const changed = await open({ id: lastDraft()?._id, from: 'DRAFT_SCREEN' });
    changed.onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', isSame);
    await changed.onSaveAsDraftClick();
    const last = await open({ id: lastDraft()?._id, from: 'DRAFT_SCREEN' });
    expect(last.addressInformation.read().isSameAsBillingAddress).toBe(isSame);
    await last.onCreatePrebookingClick();
    const made = records.prebookings.find(({ lead_id }) => lead_id === 'lead5');
    expect(made?.isSameAsBillingAddress).toBe(isSame);
  },
);

test.each<[string, Partial<EnquiryRecord>, string[]]>([
  [
    'its own address',
    {
      corporate_address_line_1: 'Jl. Thamrin 1',
      corporate_address_line_3_code: 'dki-jakarta',
      corporate_address_line_3_value: 'DKI Jakarta',
    },
    ['Jl. Thamrin 1', '', 'DKI Jakarta'],
  ],
  ['its only known line', { corporate_address_line_2: 'Tower B' }, ['', 'Tower B', '']],
  ['the contact’s lines', { corporate_address_line_3_name: 'Province' }, ['Jl. Dago 5', 'Bandung', '']],
])('the delivery address of a company starts with %s', async (_, company, expected) => {
  const { records } = await signInApp('manager', { ADDRESS_LEVEL_CONFIG: [1] });
  const lead = records.leads.find(({ _id }) => _id === 'lead9');
  for (const field of Object.keys(lead ?? {}).filter(name => name.startsWith('corporate_address')))
    Reflect.deleteProperty(lead ?? {}, field);
  const contact = { address_line_1: 'Jl. Dago 5', address_line_2: 'Bandung' };
  Object.assign(lead ?? {}, { customer_type_id: '2', customer_type: 'Corporate', ...contact, ...company });
  const route = { id: 'lead9', from: 'CREATE_PREBOOKING_FROM_ENQUIRY' };
  const wizard = createPrebookingWizard(resolveEntry(route, null), () => {});
  await wizard.source.load();
  await wizard.isOpen();
  const { lines, levels } = wizard.shippingAddress;
  const places = levels.read().map(({ addressLevelValue }) => textOf(addressLevelValue) ?? '');
  expect([...lines.read().map(({ value }) => value), ...places]).toEqual(expected);
});
