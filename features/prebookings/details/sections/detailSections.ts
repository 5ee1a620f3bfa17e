import { getFormatedDate } from '@/core/dates/dates';
import { isCorporateType } from '@/core/people/customers';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn, isPrebookingFieldShown } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { amountFromText, countryPriceFormatter } from '@/core/values/numbers';
import {
  offeredRows,
  withStoredNumbers,
} from '@/features/prebookings/sections/alliedBusiness/alliedBusinessState';
import { t, type TextKey } from '@/i18n/i18n';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { type DetailRow } from '@/widgets/cards/DetailBox';
import { type ShownValue } from '@/widgets/values/shownValue';

/** The rows of a section. A row is false if a switch hides it or if it doesn't apply to the record. */
type Rows = (DetailRow | false)[];

export type DetailSection = {
  title: TextKey;
  switch: SwitchKey;
  rows: (record: PrebookingRecord) => Rows;
};

const row = (label: TextKey, value: ShownValue): DetailRow => ({ label: t(label), value });

const optional = (label: TextKey, value: ShownValue): DetailRow => ({
  ...row(label, value),
  isOptional: true,
});

export const vehicleSection: DetailSection = {
  title: 'preBookingDetails.headings.vehicleDetails',
  switch: 'PREBOOKING_DETAILS_VEHICLE_DETAILS_SECTION',
  rows: record => [
    row('preBookingDetails.headings.carModel', record.model),
    row('preBookingDetails.headings.carVarient', record.variant),
    row('preBookingDetails.headings.carColor', record.color),
    row('preBookingDetails.headings.salesType', record.vehicle_sale_type),
    ...(isOn('CREATE_BOOKING') ? stockRows(record) : []),
    isPrebookingFieldShown('QUANTITY') &&
      isCorporateType(record.customer_type_id) &&
      row('enquiryDetails.headings.quantity', record.quantity),
  ],
};

const stockRows = ({ snp_order_number, vin_number_data }: PrebookingRecord): Rows => [
  row('preBookingDetails.headings.snpOrderNumber', snp_order_number),
  ...(vin_number_data ?? []).map((value, at) => ({
    label: `${t('preBookingDetails.headings.vin')} ${at + 1}`,
    value,
  })),
];

/** The vehicle that the customer gives in exchange. */
export const exchangeSection: DetailSection = {
  title: 'preBookingDetails.headings.exchangeDetails',
  switch: 'PREBOOKING_DETAILS_EXCHANGE_DETAILS_SECTION',
  rows: record => [
    row('preBookingDetails.headings.manufacture', record.manufacturer),
    record.manufacturer_code === Config.MANUFACTURE_OTHERS_ID &&
      row('preBookingDetails.headings.manufactureName', record.old_model_manufacturer_other),
    row('preBookingDetails.headings.carModel', record.old_model),
    record.old_model_code === Config.MODEL_OTHERS_ID &&
      row('preBookingDetails.headings.modelName', record.old_model_name_other),
    row('preBookingDetails.headings.carVarient', record.old_variant),
    row('preBookingDetails.headings.carColor', record.old_color),
  ],
};

export const reservationSection: DetailSection = {
  title: 'preBookingDetails.headings.withCarReservetionDetails',
  switch: 'PREBOOKING_DETAILS_CAR_RESERVATION_DETAILS_SECTION',
  rows: record => [
    row(
      'preBookingDetails.headings.withCarReservetion',
      Number(record.with_car_reservation) === 1 ? 'YES' : 'NO',
    ),
    row('preBookingDetails.headings.snpOrderNumber', record.snp_order_number),
  ],
};

/** The products that the customer buys with the vehicle, such as an insurance, in the order of the market's settings. */
export const alliedBusinessSection: DetailSection = {
  title: 'preBookingDetails.headings.alliedBusiness',
  switch: 'PREBOOKING_DETAILS_ALLIED_BUSINESS_DETAILS_SECTION',
  rows: record =>
    withStoredNumbers(offeredRows(getValueFromGrowthBook('ALLIED_BUSINESS_CONFIG')), record).flatMap(
      ({ id }) => {
        const label = record[`allied_business_${id}_name`];
        if (!label) return [];
        return [
          { label, value: record[`allied_business_${id}_value`], isJoined: true },
          row(
            'createEnquiry.followUpInformation.placeholders.Comment',
            record[`allied_business_${id}_review`],
          ),
        ];
      },
    ),
};

/** The price of the vehicle, and how it is paid. */
export const paymentSection: DetailSection = {
  title: 'preBookingDetails.headings.paymentDetails',
  switch: 'PREBOOKING_DETAILS_PAYMENT_DETAILS_SECTION',
  rows: record => [
    row('preBookingDetails.headings.currency', record.currency_name),
    row('preBookingDetails.headings.basePrice', priceText(record.base_price)),
    row('preBookingDetails.headings.registrationAmount', record.registration_amount || '0'),
    row('preBooking.bookingPaymentMode.placeholders.paymentMode', record.payment_mode),
    ...(record.payment_at_dealership
      ? [
          row('preBookingDetails.headings.payerName', record.prebooking_payer_name),
          row('preBookingDetails.headings.payerContact', record.prebooking_contact_number),
        ]
      : []),
    optional('preBooking.paymentDetails.placeholders.amount', record.lease_amount),
    optional('preBooking.paymentDetails.placeholders.tenure', record.lease_tenure),
    optional('preBooking.paymentDetails.placeholders.leasingCompany', record.leasing_company_name),
    optional('preBooking.paymentDetails.placeholders.financelease', record.finance_amount),
    optional('preBooking.paymentDetails.placeholders.finance', record.financer_name),
    ...priceRows(record),
  ],
};

const priceText = (price = '') => countryPriceFormatter(amountFromText(price), true);

const priceRows = ({ taxes, charges, discounts }: PrebookingRecord): Rows => [
  ...((isOn('TAX_FIELDS') && taxes) || []).map(tax =>
    priceRow(tax.taxes_name, tax.taxes_percentage, tax.taxes_value),
  ),
  ...((isOn('CHARGES_FIELDS') && charges) || []).map(charge =>
    priceRow(charge.charges_name, charge.charges_percentage, charge.charges_value),
  ),
  ...(discounts ?? []).map(discount =>
    priceRow(discount.discount_name, discount.discount_percentage, discount.discount_value),
  ),
];

const priceRow = (name: string, percentage: ShownValue, value: ShownValue) => ({
  label: percentage ? `${name} (${percentage}%)` : name,
  value,
});

/** The first payment, the dates of the delivery, and the invoice. */
export const bookingPaymentSection: DetailSection = {
  title: 'preBookingDetails.headings.bookingPaymentMode',
  switch: 'PREBOOKING_DETAILS_BOOKING_PAYMENT_MODE_SECTION',
  rows: record => [
    row('preBooking.bookingPaymentMode.placeholders.currency', record.pre_booking_currency_name),
    row('preBooking.bookingPaymentMode.placeholders.paymentMode', record.pre_booking_payment_mode),
    row('preBooking.bookingPaymentMode.placeholders.bookingAmount', record.pre_booking_amount),
    row('preBooking.bookingPaymentMode.placeholders.referenceNumber', record.refrence_number),
    row(
      'preBooking.bookingPaymentMode.placeholders.tentativeDeliveryDate',
      getFormatedDate(record.tentative_delivery_date),
    ),
    isOn('ACTUAL_DELIVERY_DATE') &&
      row(
        'preBooking.bookingPaymentMode.placeholders.actualDeliveryDate',
        getFormatedDate(record.delivery_date),
      ),
    isOn('INVOICE_NUMBER') &&
      row('preBooking.bookingPaymentMode.placeholders.invoiceNumber', record.invoice_number),
    isOn('INVOICE_DATE') &&
      row('preBooking.bookingPaymentMode.placeholders.invoiceDate', getFormatedDate(record.invoice_date)),
  ],
};
