import { fieldReducer } from '@/core/screen/fieldReducer';

/** What the customer pays at once. */
export type BookingPaymentDataType = { isLoading: boolean };

export const initialBookingPaymentData: BookingPaymentDataType = { isLoading: false };

export const bookingPaymentDataReducer = fieldReducer<BookingPaymentDataType>()({
  PREDEFINE_DATA(next, value: Partial<BookingPaymentDataType>) {
    Object.assign(next, value);
  },
});
