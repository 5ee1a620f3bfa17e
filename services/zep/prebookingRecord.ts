import {
  companyFields,
  type CustomerAddressFields,
  idProofFields,
  oldVehicleFields,
  wantedVehicleFields,
} from '@/core/enquiry/enquiryFields';
import { asChargeRow, asDiscountRow, asTaxRow } from '@/core/enquiry/quotationPayload';
import {
  asAmount,
  asBit,
  asDay,
  asFlag,
  asId,
  asNumber,
  asOneOrMore,
  asOnly,
  asRecord,
  asText,
  type FieldsOf,
  lines,
  orNull,
  type Read,
} from '@/core/values/readers';

// A pre-booking. The booking, the invoice and the delivery of the same vehicle are later states of its record: each adds
// fields and sends the others back as they were.

/** The first entry is the address of the bill, a second one that of the delivery, with who takes it. */
const asPrebookingAddress = asRecord(
  {},
  { ...idProofFields, first_name: asText, middle_name: asText, last_name: asText },
  lines<CustomerAddressFields>(/^address_line_\d/, asText),
);
export type PrebookingAddress = Read<typeof asPrebookingAddress>;

/** A lone entry counts as a list here: an empty one would take its place with the next save. */
const asEntries = asOneOrMore(asText);
const asTexts = (value: unknown) => asEntries(value || []);

const customerFields = {
  ...companyFields,
  quantity: asNumber,
  company_vat_no: asText,
  company_bank_name: asText,
  company_bank_account: asText,
  first_name: asText,
  middle_name: asText,
  last_name: asText,
  email: asText,
  phone: asText,
  customer_type_id: asText,
  customer_type: asText,
  gender_id: asText,
  gender: asText,
  date_of_birth: asDay,
  marital_status_id: asText,
  marital_status: asText,
  hobbies: asText,
  family_children: asText,
  personal_interests: asText,
  address: asOneOrMore(asPrebookingAddress),
  isSameAsBillingAddress: asFlag,
};

const vehicleFields = {
  ...wantedVehicleFields,
  ...oldVehicleFields,
  vehicle_sale_type_id: asText,
  vehicle_sale_type: asText,
  old_make_year: asText,
  with_car_reservation: asBit,
  factory_order: asFlag,
  snp_order_number: asText,
  vin_number_data: asTexts,
};

/** Warranty, insurance and the like, by their numbers in ALLIED_BUSINESS_DATA. */
type AlliedBusinessFields = {
  [field: `allied_business_${number}_${'name' | 'value' | 'review'}`]: string | undefined;
};

/** A price in the base currency, and how it is paid. */
const priceFields = {
  base_price: asText,
  currency_id: asText,
  currency_name: asText,
  taxes: asOneOrMore(asTaxRow),
  charges: asOneOrMore(asChargeRow),
  discounts: asOneOrMore(asDiscountRow),
  totalPrice: asAmount,
  totalPriceWithoutTax: asAmount,
  payment_mode_id: asText,
  payment_mode: asText,
  leasing_company_id: asText,
  leasing_company_name: asText,
  lease_amount: asText,
  lease_tenure_id: asText,
  lease_tenure: asText,
  financer_id: asText,
  financer_name: asText,
  finance_amount: asText,
};

/** What the customer pays at once. */
const depositFields = {
  pre_booking_amount: asText,
  pre_booking_currency_id: asText,
  pre_booking_currency_name: asText,
  pre_booking_payment_mode_id: asText,
  pre_booking_payment_mode: asText,
  payment_at_dealership: asFlag,
  refrence_number: asText,
  prebooking_payer_name: asText,
  prebooking_contact_number: asText,
};

const planFields = {
  tentative_delivery_date: asDay,
  next_followup_mode_id: asText,
  next_followup_mode: asText,
  next_followup_stage_id: asText,
  next_followup_stage: asText,
  /**
   * The next contact as "YYYY-MM-DDTHH:mm:ss.000Z", a wall-clock time whose "Z" means nothing. The newer wizard stores
   * Jakarta's, the older one the device's, of which alone `userTimezone` tells.
   */
  email_reminder_date: asDay,
  userTimezone: asText,
  comments: asText,
};

/** Stored files by their addresses, and the contact whose one-time password was right. */
const proofFields = {
  digital_signature: orNull(asText),
  agreement_document: asTexts,
  verified_email: asText,
  verified_phone: asText,
  verified_otp: asText,
};

/** Added with the invoice and the delivery. */
const invoiceFields = {
  roadTax: asText,
  snp: asText,
  vin: asTexts,
  invoice_number: asText,
  invoice_date: asDay,
  delivery_date: asDay,
};

export const prebookingFields = {
  ...customerFields,
  ...vehicleFields,
  ...priceFields,
  ...depositFields,
  ...planFields,
  ...proofFields,
  ...invoiceFields,
};
export const alliedBusinessLines = lines<AlliedBusinessFields>(/^allied_business_\d/, asText);

export type PrebookingFields = FieldsOf<typeof prebookingFields> & AlliedBusinessFields;

/** What forms fill in, without what a service notes beside it. */
export const asPrebookingFields = asOnly(prebookingFields, alliedBusinessLines);

export const asPrebookingRecord = asRecord(
  { _id: asId },
  {
    ...prebookingFields,
    lead_id: asText,
    outlet_id: asText,
    status: asText,
    lead_status: asText,
    /** The numbers that users see. */
    prebooking_id: asText,
    lead_enquiry_id: asText,
    lead_source: asText,
    owner_id: asText,
    owner_name: asText,
    submitted_on: asDay,
    lead_submitted_on: asDay,
    /** 1 once a proforma invoice has been sent */
    isSendPerformaDone: asBit,
    registration_amount: asText,
    booking_number: asText,
    booking_date: asDay,
    vin_number: asText,
  },
  alliedBusinessLines,
);
export type PrebookingRecord = Read<typeof asPrebookingRecord>;
