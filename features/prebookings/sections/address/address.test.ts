import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { createWizard } from '@/features/prebookings/wizard/createWizard';
import { resolveEntry } from '@/features/prebookings/wizard/entry';
import { type PrebookingAddress } from '@/services/zep/prebookingRecord';

jest.mock('expo-router', () => ({}));

const billing: PrebookingAddress = {
  address_line_1: 'Jl. Melati 12',
  address_line_3_code: 'dki-jakarta',
  address_line_3_name: expect.stringContaining('ddressLevel1'),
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

async function openEdit(record: Partial<StoredPrebooking>, flags: FlagValues = shown) {
  const { records } = await signInApp('manager', { PREBOOKING_SHIPPING_FIRST_NAME: true, ...flags });
  const wizard = createWizard(
    resolveEntry({ from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' }, null),
    way => way(),
  );
  const [lead] = records.leads;
  if (!lead) throw new Error('The sample has no lead');
  const source = { lead, record: { _id: 'prebooking1', ...record } };
  wizard.progress.change({ source });
  const step = wizard.forms[2];
  await step.prefill(source);
  const sent = () => step.payload(file => file?.storedAs ?? (file ? 'new.png' : undefined));
  return { ...wizard, step, sent };
}

test.each([
  ['two addresses', { address: [billing, shipping], isSameAsBillingAddress: false }, shown],
  ['documents that no field shows', { address: [billing, shipping], isSameAsBillingAddress: false }, hidden],
  ['one for both', { address: [billing, billing], isSameAsBillingAddress: true }, shown],
])('a stored address goes back as it came: %s', async (_, record, flags) => {
  const { sent } = await openEdit(record, flags);
  expect(sent()).toEqual(record);
});

test('nobody’s papers go out with somebody else’s address', async () => {
  const same = await openEdit({ address: [billing, shipping], isSameAsBillingAddress: true }, hidden);
  same.onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', false);
  expect(same.sent().address?.[1]).not.toHaveProperty('id_proof_2_url');

  const apart = await openEdit({ address: [billing, shipping], isSameAsBillingAddress: false });
  apart.onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', true);
  expect(apart.sent().address).toEqual([billing, billing]);
  expect(apart.step.files?.()).toHaveLength(1);
});

test('what is emptied goes, and a new picture takes the place of the stored one', async () => {
  const { sent, step, billingAddress, onAddressInformationChange } = await openEdit({
    address: [billing, billing],
    isSameAsBillingAddress: true,
  });
  billingAddress.onAddressLineChange(0, '');
  onAddressInformationChange('BILLING_ID_TYPE_1_DOCUMENT', [{ uri: 'file://picture' }]);
  expect(step.files?.()).toMatchObject([{ file: { uri: 'file://picture' }, isNeeded: true }]);
  expect(sent().address?.[0]).toMatchObject({ id_proof_1_url: 'new.png' });
  expect(sent().address?.[0]).not.toHaveProperty('address_line_1');
});
