import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { leadChanges } from '@/core/screen/leadChanges';
import { Config } from '@/core/settings/config';
import { createPrebookingDetails } from './createPrebookingDetails';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));
jest.mock('@/platform/links', () => ({ openLink: jest.fn() }));

const STATUS_CHANGE = '/zep-enquiry/v1/leads/pre-booking-status-change';

async function open(id: string) {
  const backend = await signInApp('manager');
  const record = backend.records.prebookings.find(one => one._id === id);
  if (!record) throw new Error(`No pre-booking has the id ${id}`);
  const details = createPrebookingDetails(id);
  await details.record.load();
  leadChanges.subscribe(() => void details.record.reload()); // as the details page does
  return {
    ...backend,
    ...details,
    stored: record,
    shown: () => details.record.read().data?.status,
  };
}

test('a double tap on the cancel button of a delivery doesn’t cancel the invoice', async () => {
  const { handleOnCancelClick, stored, shown } = await open('prebooking5');
  expect(shown()).toBe(Config.DELIVERED);
  await Promise.all([handleOnCancelClick('DELIVERY'), handleOnCancelClick('DELIVERY')]);
  expect([shown(), stored.status, toasts.length]).toEqual([Config.INVOICE_ID, Config.INVOICE_ID, 1]);
});

test('a booking can’t be cancelled if a colleague has just invoiced it', async () => {
  const { handleOnCancelClick, stored, shown } = await open('prebooking3');
  Object.assign(stored, { status: Config.INVOICE_ID, lead_status: 'Invoiced' });
  await handleOnCancelClick('BOOKING');
  expect([shown(), stored.status]).toEqual([Config.INVOICE_ID, Config.INVOICE_ID]);
  expect(toasts).toEqual([expect.stringMatching(/^error: .*Invoiced$/)]);
});

test('a refused cancellation leaves the sale unchanged', async () => {
  const { handleOnCancelClick, faults, shown } = await open('prebooking4');
  faults.add({ path: STATUS_CHANGE, status: 500, message: 'Too busy', times: 1 });
  await handleOnCancelClick('INVOICE');
  expect([shown(), ...toasts]).toEqual([Config.INVOICE_ID, 'error: Too busy']);
});
