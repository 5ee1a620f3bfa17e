import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { dayjs, wallClockText } from '@/core/dates/dates';
import { type VehicleStockDetails } from '@/core/store/app';
import { store } from '@/core/store/store';
import { idOf } from '@/core/values/selection';
import { createPrebookingWizard } from './createPrebookingWizard';
import { type PrebookingRouteParams, resolveEntry } from './entry';
import { type WizardKind } from './manners';

jest.mock('expo-router', () => ({}));

const unit: VehicleStockDetails = {
  type: 'BOOKING',
  modelCode: 'ARN',
  modelName: 'Aruna',
  variantCode: '',
  variantName: '',
  colorCode: '',
  colorName: '',
  snp: 'SNP1',
  vin: 'VIN1',
  vehicleStock: [],
};

async function open(kind: WizardKind, route: PrebookingRouteParams, flags: FlagValues = {}) {
  const { records } = await signInApp('general', { PREBOOKING_STOCK_DETAILS: false, ...flags });
  const lead = records.leads.find(({ _id }) => _id === 'lead9');
  Object.assign(lead ?? {}, { address_line_2: undefined });
  const wizard = createPrebookingWizard(resolveEntry(route, null, kind), () => {});
  wizard.loadLists();
  await wizard.source.load();
  await wizard.isOpen();
  return { ...wizard, records };
}

const picked = new Date(2030, 0, 31, 14, 5);

/** Enters the same data in the given wizard and returns what it saves. */
async function sentBy(kind: WizardKind) {
  const wizard = await open(
    kind,
    { id: 'lead9', from: 'CREATE_PREBOOKING_FROM_ENQUIRY' },
    { ALLIED_BUSINESS_CONFIG: ['INSURANCE', 'ACCESSORIES'] },
  );
  const { keepsAlliedComment: keepsComment } = wizard.entry.manner;
  wizard.onCustomerInformationChange('QUANTITY', '2');
  wizard.onAlliedBusinessChange('TOGGLE_PRESS', { index: 0, keepsComment });
  wizard.onAlliedBusinessChange('CHANGE_AMOUNT', { index: 0, value: '7.500.000' });
  wizard.onAlliedBusinessChange('TOGGLE_PRESS', { index: 1, keepsComment });
  wizard.onAlliedBusinessChange('CHANGE_AMOUNT', { index: 1, value: '100' });
  wizard.onAlliedBusinessChange('CHANGE_COMMENT', { index: 1, value: 'Roof box' });
  wizard.onAlliedBusinessChange('TOGGLE_PRESS', { index: 1, keepsComment });
  wizard.onBookingPaymentDataChange('BOOKING_AMOUNT', '5000000');
  wizard.onFollowupInformationChange('TENTATIVE_DELIVERY_DATE', '2030-02-01');
  wizard.onFollowupInformationChange('NEXT_FOLLOWUP_DATE_AND_TIME', picked);
  await wizard.onSaveAsDraftClick();
  const [draft] = [...wizard.records.drafts.values()].slice(-1);
  return JSON.parse(JSON.stringify({ ...draft, submitted_on: '' }));
}

test('the older and the newer pre-booking wizard save the same data, except for known differences', async () => {
  const newer = await sentBy('NEWER');
  const older = await sentBy('OLDER');
  const {
    prebooking_payer_name: payer,
    prebooking_contact_number: contact,
    allied_business_3_name: insurance,
    allied_business_3_value: amount,
    allied_business_3_review: comment,
    ...shared
  } = newer;
  expect([payer, contact, amount, comment]).toEqual(['', '', '7500000', 'N/A']);
  expect(newer).toMatchObject({
    allied_business_2_review: 'N/A',
    email_reminder_date: wallClockText(picked, true),
  });
  expect(newer.address[0]).not.toHaveProperty('address_line_2');
  expect(older).toEqual({
    ...shared,
    address: newer.address.map((place: object) => ({ ...place, address_line_2: '' })),
    allied_business_1_name: insurance,
    allied_business_1_value: amount,
    allied_business_1_review: comment,
    allied_business_2_review: 'Roof box',
    email_reminder_date: '2030-01-31T14:05:00.000Z',
  });
});

test('the older pre-booking wizard always has all steps', async () => {
  await signInApp('general', { PREBOOKING_STOCK_DETAILS: true });
  const told = (from: string, isEdit?: string) => {
    const entry = resolveEntry({ from, isEdit }, unit, 'OLDER');
    return [entry.source, entry.isBooking, entry.steps.length, entry.stockUnit];
  };
  expect(told('CREATE_BOOKING_FROM_STOCK')).toEqual(['LEAD', false, 9, unit]);
  expect(told('CREATE_BOOKING_FROM_PREBOOKING', 'true')).toEqual(['PREBOOKING', false, 9, null]);
  expect(told('DRAFT_SCREEN')).toEqual(['DRAFT', false, 9, null]);
});

test('a pre-booked vehicle stays selected even if its customer now prefers another model', async () => {
  const route = { id: 'prebooking12', from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' };
  const { vehicleDetails } = await open('OLDER', route);
  expect(vehicleDetails.read().modelList.map(({ _id }) => _id)).toEqual(['ARN', 'DMR']);
  expect(idOf(vehicleDetails.read().variantValue)).toBe('ARN12P');
});

test('without a delivery date, the older pre-booking wizard allows the next follow-up only today', async () => {
  const route = { id: 'lead9', from: 'CREATE_PREBOOKING_FROM_ENQUIRY' };
  const isTomorrowTaken = async (kind: WizardKind, isAsked: boolean) => {
    const wizard = await open(kind, route, { PREBOOKING_TENTATIVE_DELIVERY_DATE: isAsked });
    wizard.onNextFollowupDateTimeClick();
    const { onConfirm } = store.getState().dateTimePicker.datePickerDetails;
    onConfirm({ startDate: dayjs().add(1, 'day').toDate() });
    return toasts.length === 0;
  };
  expect(await isTomorrowTaken('NEWER', true)).toBe(true);
  expect(await isTomorrowTaken('OLDER', true)).toBe(false);
  expect(await isTomorrowTaken('OLDER', false)).toBe(true);
});
