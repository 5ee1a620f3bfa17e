import { fieldReducer } from '@/core/screen/fieldReducer';

/** How the vehicle is paid. */
export type PaymentDetailsType = { isLoading: boolean };

export const initialPaymentDetails: PaymentDetailsType = { isLoading: false };

export const paymentDetailsReducer = fieldReducer<PaymentDetailsType>()({
  PREDEFINE_DATA(next, value: Partial<PaymentDetailsType>) {
    Object.assign(next, value);
  },
});
