import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type CurrencyChoice, noCurrencies } from '@/features/pricing/currencies';

/** What the customer pays right away. A list is undefined while it is loading. */
export type BookingPaymentDataType = CurrencyChoice & {
  /** A text of digits */
  bookingAmount: string;
  isPaymentAtDealership: boolean;
  paymentModeList: OptionItem[] | undefined;
  paymentModeValue: SelectionValue | null;
  referenceNumber: string;
  payerName: string;
  payerContactNumber: string;
};

export const initialBookingPaymentData: BookingPaymentDataType = {
  ...noCurrencies,
  bookingAmount: '',
  isPaymentAtDealership: true,
  paymentModeList: undefined,
  paymentModeValue: null,
  referenceNumber: '',
  payerName: '',
  payerContactNumber: '',
};

export const bookingPaymentDataReducer = fieldReducer<BookingPaymentDataType>()({});
