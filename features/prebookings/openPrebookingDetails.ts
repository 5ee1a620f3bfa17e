import { openOnce } from '@/core/screen/openOnce';

const screens = {
  PREBOOKING: '/(protectedStack)/prebooking-details/[id]',
  BOOKING: '/(protectedStack)/booking-details/[id]',
} as const;

/** Opens the details of a sale, either as a pre-booking, or as a booking with the steps that follow. */
export const openPrebookingDetails = (as: keyof typeof screens, id: string) =>
  openOnce({ pathname: screens[as], params: { id } });
