import {
  companyFields,
  type CustomerAddressFields,
  customerType,
  groupOfAddressLine,
  idProofFields,
  nextMode,
  nextStage,
  oldVehicleFields,
  paymentMode,
  representativeRole,
  wantedVehicleFields,
} from '@/core/enquiry/enquiryFields';
import { describeFieldGroups } from '@/core/enquiry/fieldGroups';
import { asChargeRow, asDiscountRow, asTaxRow } from '@/core/enquiry/quotationPayload';
import { type Written } from '@/core/enquiry/recordMerge';
import {
  asAmount,
  asBit,
  asCount,
  asDay,
  asFlag,
  asId,
  asOneOrMore,
  asOnly,
  asRecord,
  asText,
  type FieldsOf,
  lines,
  orNull,
  type Read,
} from '@/core/values/readers';

// A pre-booking. When the vehicle is booked, invoiced and delivered, the same record gets further fields. Each form
// fills in its own fields and sends all others back unchanged.

export const addressFields = { ...idProofFields, first_name: asText, middle_name: asText, last_name: asText };
const addressLines = lines<CustomerAddressFields>(/^address_line_\d/, asText);

/**
 * An address of a pre-booking. The first one is the billing address. A second one is the delivery address, with the
 * name of the person who receives the vehicle.
 */
export const asPrebookingAddress = asRecord({}, addressFields, addressLines);
export type PrebookingAddress = Read<typeof asPrebookingAddress>;

/**
 * Reads a list of texts. A service may send a single text instead, which becomes a list with one entry. If it were read
 * as an empty list, the next save would delete the text.
 */
const asEntries = asOneOrMore(asText);
const asTexts = (value: unknown) => asEntries(value || []);

/** Details that depend on whether the customer is a company or a private person */
const ofCustomerType = {
  ...companyFields,
  quantity: asCount,
  company_vat_no: asText,
  company_bank_name: asText,
  company_bank_account: asText,
  gender_id: asText,
  gender: asText,
  date_of_birth: asDay,
  marital_status_id: asText,
  marital_status: asText,
  hobbies: asText,
  family_children: asText,
  personal_interests: asText,
};

const customerFields = {
  first_name: asText,
  middle_name: asText,
  last_name: asText,
  email: asText,
  phone: asText,
  ...customerType,
  ...ofCustomerType,
  address: asOneOrMore(asPrebookingAddress),
  isSameAsBillingAddress: asFlag,
};

/**
 * The VINs and the SNP number of the sold cars, and whether the cars are ordered from the factory. The booking stores
 * the numbers in `vin_number_data` and `snp_order_number`. The invoice repeats them in `vin` and `snp`.
 */
export const unitFields = {
  factory_order: asFlag,
  snp_order_number: asText,
  vin_number_data: asTexts,
  snp: asText,
  vin: asTexts,
};
const oldVehicleState = { want_to_exchange: asBit, old_make_year: asText };

/** Warranty, insurance and similar products. Their names tell which product has which number. */
type AlliedBusinessFields = {
  [field: `allied_business_${number}_${'name' | 'value' | 'review'}`]: string | undefined;
};

/** The conditions of the sale, such as its type and currency. The price depends on them. */
const saleFields = {
  with_car_reservation: asBit,
  vehicle_sale_type_id: asText,
  vehicle_sale_type: asText,
  currency_id: asText,
  currency_name: asText,
};

/** A price in the base currency */
export const priceFields = {
  base_price: asText,
  taxes: asOneOrMore(asTaxRow),
  charges: asOneOrMore(asChargeRow),
  discounts: asOneOrMore(asDiscountRow),
  totalPrice: asAmount,
  totalPriceWithoutTax: asAmount,
  /** The total of all taxes, not only the road tax. The invoice shows it. */
  roadTax: asText,
};

/** Payment by leasing or with a loan */
const creditFields = {
  leasing_company_id: asText,
  leasing_company_name: asText,
  lease_amount: asText,
  lease_tenure_id: asText,
  lease_tenure: asText,
  financer_id: asText,
  financer_name: asText,
  finance_amount: asText,
};

/** What the customer pays immediately. */
const depositAmount = {
  pre_booking_amount: asText,
  pre_booking_currency_id: asText,
  pre_booking_currency_name: asText,
};
const depositFields = {
  ...depositAmount,
  pre_booking_payment_mode_id: asText,
  pre_booking_payment_mode: asText,
  payment_at_dealership: asFlag,
  refrence_number: asText,
  prebooking_payer_name: asText,
  prebooking_contact_number: asText,
};

const nextContact = {
  /**
   * When the next follow-up is due, as local time: "YYYY-MM-DDTHH:mm:ss.000Z", where the "Z" has no meaning. The newer
   * wizard stores the time in Jakarta, the older one the time of the device. Both store the device's time zone in
   * `userTimezone`.
   */
  email_reminder_date: asDay,
  userTimezone: asText,
};
const planFields = {
  tentative_delivery_date: asDay,
  ...nextMode,
  ...nextStage,
  ...nextContact,
  comments: asText,
};

/** The phone number or e-mail address that the customer has confirmed with a one-time password */
const verification = { verified_email: asText, verified_phone: asText, verified_otp: asText };

/** URLs of the stored signature and agreements, and the customer's confirmation */
const proofFields = {
  digital_signature: orNull(asText),
  agreement_document: asTexts,
  ...verification,
};

/** Fields that the record gets when the vehicle is invoiced and delivered. */
const invoiceFields = {
  invoice_number: asText,
  invoice_date: asDay,
  delivery_date: asDay,
};

export const prebookingFields = {
  ...customerFields,
  ...wantedVehicleFields,
  ...unitFields,
  ...saleFields,
  ...priceFields,
  ...oldVehicleFields,
  ...oldVehicleState,
  ...paymentMode,
  ...creditFields,
  ...depositFields,
  ...planFields,
  ...proofFields,
  ...invoiceFields,
};

/**
 * Tells to which group of fields a field of the record belongs. The sold vehicle and its price are in the same group,
 * because they must change together: the stock numbers and the price are wrong for any other vehicle.
 */
export const groupInSale = describeFieldGroups(
  [
    { ...wantedVehicleFields, ...unitFields, ...saleFields, ...priceFields },
    { ...oldVehicleFields, ...oldVehicleState },
    representativeRole,
    { ...paymentMode, ...creditFields },
    depositAmount,
    nextContact,
    verification,
  ],
  field => /^allied_business_\d+/.exec(field)?.[0] ?? groupOfAddressLine(field),
);

export const alliedBusinessLines = lines<AlliedBusinessFields>(/^allied_business_\d/, asText);

export type PrebookingFields = FieldsOf<typeof prebookingFields> & AlliedBusinessFields;

/** The fields of a pre-booking that a form shows. An empty field is null. */
export type WrittenPrebooking = Written<Omit<PrebookingFields, 'address'>> & {
  address?: Written<PrebookingAddress>[];
};

/** Reads the fields that forms fill in, without the fields that a service has added. */
export const asPrebookingFields = asOnly(prebookingFields, alliedBusinessLines);

export const asPrebookingRecord = asRecord(
  { _id: asId },
  {
    ...prebookingFields,
    lead_id: asText,
    outlet_id: asText,
    status: asText,
    lead_status: asText,
    /** The numbers of the pre-booking and of its enquiry, as users see them. */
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
