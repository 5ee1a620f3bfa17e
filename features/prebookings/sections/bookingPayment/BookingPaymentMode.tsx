import { usePart } from '@/core/screen/screenStore';
import { numberRegex } from '@/core/values/numbers';
import { TentativeDeliveryDate } from '@/features/prebookings/sections/nextContact/TentativeDeliveryDate';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { Step } from '@/features/prebookings/wizard/steps';
import { t } from '@/i18n/i18n';
import { AmountField } from '@/widgets/form/AmountField';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { FormPage } from '@/widgets/form/FormPage';
import { SwitchField } from '@/widgets/form/SwitchField';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { hasDeliveryDate } from './bookingPaymentForm';

/** The wizard step for what the customer pays right away. */
export function BookingPaymentMode() {
  const { entry, forms, bookingPaymentData, onBookingPaymentDataChange } = useCreatePrebooking();
  const payment = { section: bookingPaymentData, onChange: onBookingPaymentDataChange };
  const isAtDealership = usePart(bookingPaymentData, state => state.isPaymentAtDealership);
  return (
    <FormPage lists={forms[Step.BOOKING_PAYMENT].lists} testID="prebooking-booking-payment-mode-container">
      {hasDeliveryDate(entry) && (
        <TentativeDeliveryDate testID="prebooking-booking-payment-mode-tentative-delivery-date" />
      )}
      <AmountField
        {...payment}
        name="bookingAmount"
        label={t('preBooking.bookingPaymentMode.placeholders.bookingAmount')}
        mandatory={entry.fields.isRequired('BOOKING_AMOUNT')}
        testID="prebooking-booking-payment-mode-booking-amount-input"
      />
      <SwitchField
        {...payment}
        name="isPaymentAtDealership"
        label={t('preBooking.bookingPaymentMode.headings.paymentatDealership')}
        testID="prebooking-booking-payment-mode-payment-at-dealership-toggle-button"
      />
      {isAtDealership && <PaymentAtDealership />}
    </FormPage>
  );
}

function PaymentAtDealership() {
  const { entry, bookingPaymentData, onBookingPaymentDataChange } = useCreatePrebooking();
  const { isShown, isRequired } = entry.fields;
  const payment = { section: bookingPaymentData, onChange: onBookingPaymentDataChange };
  return (
    <AdaptiveGrid>
      {isShown('BOOKING_CURRENCY') && (
        <ChoiceField
          {...payment}
          name="currencyValue"
          options="currencyList"
          label={t('preBooking.bookingPaymentMode.placeholders.currency')}
          mandatory={isRequired('BOOKING_CURRENCY')}
          testID="prebooking-booking-payment-mode-currency-dropdown"
        />
      )}
      {isShown('BOOKING_PAYMENT_MODE') && (
        <ChoiceField
          {...payment}
          name="paymentModeValue"
          options="paymentModeList"
          label={t('preBooking.bookingPaymentMode.placeholders.paymentMode')}
          mandatory={isRequired('BOOKING_PAYMENT_MODE')}
          testID="prebooking-booking-payment-mode-dropdown"
        />
      )}
      {isShown('REFERENCE_NUMBER') && (
        <TextField
          {...payment}
          name="referenceNumber"
          label={t('preBooking.bookingPaymentMode.placeholders.referenceNumber')}
          mandatory={isRequired('REFERENCE_NUMBER')}
          testID="prebooking-booking-payment-mode-reference-number-input"
        />
      )}
      {isShown('PAYER_NAME') && (
        <TextField
          {...payment}
          name="payerName"
          autoCapitalize="words"
          label={t('preBooking.bookingPaymentMode.placeholders.payerName')}
          mandatory={isRequired('PAYER_NAME')}
          testID="prebooking-booking-payment-mode-payer-name-input"
        />
      )}
      {isShown('PAYER_CONTACT_NUMBER') && (
        <TextField
          {...payment}
          name="payerContactNumber"
          keyboardType="phone-pad"
          label={t('preBooking.bookingPaymentMode.placeholders.payerContactNumber')}
          mandatory={isRequired('PAYER_CONTACT_NUMBER')}
          onChange={(type, text) => onBookingPaymentDataChange(type, numberRegex(text))}
          testID="prebooking-booking-payment-mode-payer-contact-number-input"
        />
      )}
    </AdaptiveGrid>
  );
}
