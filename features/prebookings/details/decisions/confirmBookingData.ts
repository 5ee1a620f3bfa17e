import { fieldReducer } from '@/core/screen/fieldReducer';
import { Config } from '@/core/settings/config';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { type PrebookingStatusChange } from '@/services/zep/prebookings';
import { type Fault } from '@/widgets/form/passes';

/** The data that is entered when a pre-booking is confirmed. Dates are texts like "YYYY-MM-DD". */
type ConfirmBookingData = {
  bookingNumber: string;
  vinNumber: string;
  bookingDate: string | null;
  invoiceNumber: string;
  invoiceDate: string | null;
};

export const initialConfirmBookingData: ConfirmBookingData = {
  bookingNumber: '',
  vinNumber: '',
  bookingDate: null,
  invoiceNumber: '',
  invoiceDate: null,
};

export const confirmBookingDataReducer = fieldReducer<ConfirmBookingData>()({});

/** Returns the validation errors of the dialog. A required VIN is reported as missing even if its field is hidden. */
export const confirmBookingFaults = ({ vinNumber }: ConfirmBookingData): Fault[] => [
  [
    isRequired('CONFIRM_PREBOOKING_VIN_NO') && !vinNumber.trim(),
    'preBookingDetails.errors.enterVinNumber',
    'vinNumber',
  ],
];

type Stored = Pick<PrebookingRecord, '_id' | 'booking_number' | 'invoice_number'>;

/**
 * Returns the request that confirms a pre-booking. If no booking or invoice number was typed, the request repeats the
 * stored number, which may be empty. Dates are sent only if the user has chosen them.
 */
export const generateConfirmBookingPayload = (
  stored: Stored,
  { bookingNumber, vinNumber, bookingDate, invoiceNumber, invoiceDate }: ConfirmBookingData,
): PrebookingStatusChange => ({
  id: stored._id,
  booking_number: bookingNumber || (stored.booking_number ?? ''),
  prebooking_status: Config.CONFIRMED_PREBOOKING_STATUS_ID,
  ...(isOn('CONFIRM_PREBOOKING_VIN_NO') && { vin_number: vinNumber }),
  ...(isOn('CONFIRM_PREBOOKING_BOOKING_DATE') && bookingDate && { booking_date: bookingDate }),
  ...(isOn('CONFIRM_PREBOOKING_INVOICE_NO') && {
    invoice_number: invoiceNumber || (stored.invoice_number ?? ''),
  }),
  ...(isOn('CONFIRM_PREBOOKING_INVOICE_DATE') && invoiceDate && { invoice_date: invoiceDate }),
});
