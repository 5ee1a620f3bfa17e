import { signInApp } from '@/backend/signedInApp';
import { generateConfirmBookingPayload, initialConfirmBookingData } from './confirmBookingData';

test('confirming a pre-booking keeps the stored booking and invoice numbers unless new ones are typed', async () => {
  await signInApp('manager');
  const stored = { _id: 'sale1', booking_number: 'B 7' };
  const body = (invoiceNumber = '') =>
    generateConfirmBookingPayload(stored, { ...initialConfirmBookingData, invoiceNumber });
  expect([body(), body('INV 8')]).toMatchObject([
    { id: 'sale1', booking_number: 'B 7', invoice_number: '' },
    { invoice_number: 'INV 8' },
  ]);
});
