import { formatDateTimeTimezone } from '@/core/dates/dates';
import { withNulls } from '@/core/enquiry/recordMerge';
import { wholeAmount } from '@/core/values/numbers';
import { convertToSelectedList, idOf, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type WizardManner } from '@/features/prebookings/wizard/manners';
import { storedCurrency } from '@/features/pricing/currencies';
import { type PrebookingFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { removeFormatting } from '@/widgets/inputs/formatters';
import { type BookingPaymentDataType } from './bookingPaymentState';

/**
 * Reads the booking payment from a record. Payment mode, reference and payer are read even if the form currently hides
 * their fields, so that they aren't lost.
 */
export const prefillBookingPaymentDataFromPrebookingDetails = (
  record: PrebookingFields,
  isAtDealershipUnlessSaid: boolean,
): Partial<BookingPaymentDataType> => ({
  ...storedCurrency(record.pre_booking_currency_id, record.pre_booking_currency_name),
  bookingAmount: wholeAmount(record.pre_booking_amount),
  isPaymentAtDealership: record.payment_at_dealership ?? isAtDealershipUnlessSaid,
  paymentModeValue: convertToSelectedList(
    record.pre_booking_payment_mode_id,
    record.pre_booking_payment_mode,
  ),
  referenceNumber: record.refrence_number ?? '',
  payerName: record.prebooking_payer_name ?? '',
  payerContactNumber: record.prebooking_contact_number ?? '',
});

/**
 * Returns the booking payment's fields for the request. The payer's name and phone number are sent even if the market's
 * settings hide their fields. Only the older wizard leaves them out, because it never has these fields.
 */
export const generateBookingPaymentModePayload = (
  payment: BookingPaymentDataType,
  tentativeDeliveryDate: string | null,
  { valueOf }: FieldRules,
  { lacks }: Pick<WizardManner, 'lacks'>,
): WrittenPrebooking => ({
  pre_booking_amount: removeFormatting(payment.bookingAmount) || '0',
  payment_at_dealership: payment.isPaymentAtDealership,
  ...withNulls({
    pre_booking_currency_id: idOf(payment.currencyValue),
    pre_booking_currency_name: textOf(payment.currencyValue),
    pre_booking_payment_mode_id: idOf(payment.paymentModeValue),
    pre_booking_payment_mode: textOf(payment.paymentModeValue),
  }),
  refrence_number: payment.referenceNumber,
  ...(!lacks.includes('PAYER_NAME') && { prebooking_payer_name: payment.payerName }),
  ...(!lacks.includes('PAYER_CONTACT_NUMBER') && { prebooking_contact_number: payment.payerContactNumber }),
  tentative_delivery_date: valueOf(
    'TENTATIVE_DATE_ON_BOOKING_DETAILS',
    tentativeDeliveryDate && formatDateTimeTimezone(tentativeDeliveryDate),
  ),
});
