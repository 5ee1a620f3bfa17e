import { openOnce } from '@/core/screen/openOnce';

const screens = {
  PREBOOKING: '/(protectedStack)/prebooking-details/[id]',
  BOOKING: '/(protectedStack)/booking-details/[id]',
} as const;

/**
 * Opens the details of a sale: either the page of a pre-booking, or the page of a booking, which also has the buttons
 * for the invoice and the delivery.
 */
export const openPrebookingDetails = (as: keyof typeof screens, id: string) =>
  openOnce({ pathname: screens[as], params: { id } });
