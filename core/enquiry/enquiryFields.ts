import {
  asBit,
  asDay,
  asFlag,
  asListOf,
  asNumber,
  asOneOf,
  asRecord,
  asTable,
  asText,
  asWritten,
  type FieldsOf,
  lines,
  orNull,
  type Read,
  type Reader,
} from '@/core/values/readers';
import { describeFieldGroups } from './fieldGroups';

// The fields of an enquiry, as its form sends them and as records and drafts contain them. A choice from a list has two
// fields, one for its id and one for its text.

/**
 * The fields of an address. `address_line_1` and `address_line_2` are free text. They are followed by the address
 * levels, such as the province. Each level has three fields: the chosen place (`_value`), its code (`_code`), and what
 * the level is called in this market (`_name`). Level 1 is stored in `address_line_3`, level 2 in `address_line_4`, and
 * so on.
 */
type AddressFields<Line extends string> = Record<
  Line | `${Line}_${'code' | 'name' | 'value'}`,
  string | undefined
>;
export type CustomerAddressFields = AddressFields<`address_line_${number}`>;
export type CorporateAddressFields = AddressFields<`corporate_address_line_${number}`>;
type AddressLines = CustomerAddressFields & CorporateAddressFields;

export const representativeRole = {
  representative_role_id: asText,
  representative_role: asText,
  representative_role_other: asText,
};

/** Details of a company, in enquiries and pre-bookings */
export const companyFields = {
  corporate_name: asText,
  corporate_phone_number: asText,
  corporate_email: asText,
  representative_name: asText,
  ...representativeRole,
  company_type_id: asText,
  company_type: asText,
  company_legal_form_id: asText,
  company_legal_form: asText,
  industry: asText,
};

/** Fields that apply only to companies and fleets */
export const corporateFields = {
  ...companyFields,
  quantity: asText,
  company_vat_number: asText,
  additional_contact_person: asText,
  fleet_requirements: asText,
  fleet_purchase_type_id: asText,
  fleet_purchase_type: asText,
};

/** Where the lead comes from. If the source is an event, this event is the sub-source. */
export const leadSourceFields = {
  lead_source_id: asText,
  lead_source: asText,
  lead_sub_source_id: asText,
  lead_sub_source_name: asText,
  lead_source_event_id: asText,
  lead_source_event_name: asText,
};

/** The customer's type, such as private or company. It decides which other details an enquiry has. */
export const customerType = { customer_type_id: asText, customer_type: asText };

const professionFields = {
  profession_id: asText,
  profession: asText,
  profession_others: asText,
  sub_profession_id: asText,
  sub_profession_name: asText,
};

const customerFields = {
  ...corporateFields,
  ...leadSourceFields,
  title: asText,
  salutation: asText,
  first_name: asText,
  middle_name: asText,
  last_name: asText,
  Phone: asText,
  Email: asText,
  ...customerType,
  ...professionFields,
  reason_for_purchase_id: asText,
  reason_for_purchase: asText,
  is_finance_adopted: orNull(asFlag),
};

/** The vehicle that the customer wants, in an enquiry, a quotation and a pre-booking */
export const wantedVehicleFields = {
  model_code: asText,
  model: asText,
  variant_code: asText,
  variant: asText,
  color_code: asText,
  color: asText,
};

/** The customer's second and third choice of a vehicle. Their fields are null if there is none. */
const secondVehicle = {
  model_secondary_preference_code: orNull(asText),
  model_secondary_preference: orNull(asText),
  variant_secondary_preference_code: orNull(asText),
  variant_secondary_preference: orNull(asText),
  color_secondary_preference_code: orNull(asText),
  color_secondary_preference: orNull(asText),
};
const thirdVehicle = {
  model_third_preference_code: orNull(asText),
  model_third_preference: orNull(asText),
  variant_third_preference_code: orNull(asText),
  variant_third_preference: orNull(asText),
  color_third_preference_code: orNull(asText),
  color_third_preference: orNull(asText),
};

const oldVehicle = {
  manufacturer_code: asText,
  manufacturer: asText,
  old_model_manufacturer_other: asText,
  old_model_code: asText,
  old_model: asText,
  old_model_name_other: asText,
  old_variant_code: asText,
  old_variant: asText,
  old_color_code: asText,
  old_color: asText,
};

/** The customer's present vehicle, which the dealership takes in exchange or buys back */
export const oldVehicleFields = {
  ...oldVehicle,
  want_to_exchange: asBit,
  scrapping_program: asBit,
  scrap_own_car: asBit,
};

/** The customer's present vehicle, if there is one. Which of the fields apply depends on the type of buyer. */
const exchangeFields = {
  ...oldVehicleFields,
  buyer_type_id: asText,
  buyer_type: asText,
  /**
   * 1 if the customer has had a vehicle of this make before. The form asks the opposite question, whether this is their
   * first one, so the answer "No" is sent as 1.
   */
  existing_karvon_customer: asWritten,
  old_vehical_year: asText,
  old_vehical_running_km: asText,
  old_car_registration_number: asText,
};
export const paymentMode = { payment_mode_id: asText, payment_mode: asText };

const vehicleFields = {
  ...wantedVehicleFields,
  ...secondVehicle,
  ...thirdVehicle,
  ...exchangeFields,
  ...paymentMode,
};

/** The vehicle that the customer has configured online. */
const configurationFields = {
  config_id: asText,
  config_model: asText,
  config_model_code: asText,
  config_variant: asText,
  config_variant_code: asText,
  config_color: asText,
  config_color_code: asText,
  config_submitted_on: asWritten,
  config_pdf_path: asText,
};

/** Reads a consent. Only the number 1 means that it was given. */
const asConsent = asOneOf(0, 1);

const consentFlags = {
  call_centre_consent: asConsent,
  phone_consent: asConsent,
  email_consent: asConsent,
  tnc_consent: asConsent,
  privacy_policy_consent: asConsent,
  share_personal_details_with_dealer: asConsent,
  marketing_email_consent: asConsent,
  marketing_phone_consent: asConsent,
  marketing_sms_consent: asConsent,
  marketing_post_consent: asConsent,
  marketing_consent_via_distributor: asConsent,
  marketing_consent_via_dealer: asConsent,
  marketing_for_research_consent: asConsent,
  direct_marketing_consent: asConsent,
};

const asLabels: Reader<Partial<Record<keyof typeof consentFlags, string>>> = asTable(asText);

export const consentFields = {
  ...consentFlags,
  /** The text that the customer saw beside each consent */
  cmp_labels: asLabels,
};

/** A vehicle that the customer has test-driven */
const asDrivenVehicle = asRecord(
  {},
  {
    model_code: asText,
    model: asText,
    variant_code: asText,
    variant: asText,
    test_drive_model_id: asText,
    test_drive_model_name: asText,
    test_drive_distance: asNumber,
    test_drive_duration: asNumber,
  },
);

export const nextMode = { next_followup_mode_id: asText, next_followup_mode: asText };
export const nextStage = { next_followup_stage_id: asText, next_followup_stage: asText };

/** The latest follow-up with the customer, and the next one that is planned */
const contactFields = {
  current_followup_mode_id: asText,
  current_followup_mode: asText,
  current_followup_stage_id: asText,
  current_followup_stage: asText,
  ...nextMode,
  ...nextStage,
  likely_purchase_date: asDay,
  comments: asText,
};

/**
 * An identity document that the customer has shown. Its URL is null if there was no picture, or if it couldn't be
 * uploaded.
 */
export const idProofFields = {
  id_proof_1_id: asText,
  id_proof_1_name: asText,
  id_proof_1_value: asText,
  id_proof_1_url: orNull(asText),
  id_proof_2_id: asText,
  id_proof_2_name: asText,
  id_proof_2_value: asText,
  id_proof_2_url: orNull(asText),
};

/** Details of the test drives. Fields that end in "_2" describe the vehicle of the next test drive. */
const testDriveFields = {
  ...idProofFields,
  modelList: asListOf(asDrivenVehicle),
  test_drive_date: asDay,
  test_drive_distance: asNumber,
  test_drive_duration: asNumber,
  test_drive_model_code: asText,
  test_drive_model: asText,
  test_drive_variant_code: asText,
  test_drive_variant: asText,
  test_drive_model_id: asText,
  test_drive_model_name: asText,
  test_drive_route_map: orNull(asText),
  driving_license_number: asText,
  driving_license_expiry_date: asDay,
  model_code_2: asText,
  model_2: asText,
  variant_code_2: asText,
  variant_2: asText,
  test_drive_model_id_2: asText,
  test_drive_model_name_2: asText,
};

const asTexts = asListOf(asText);
/**
 * Reads the URLs of pictures. If the value isn't a list, there are no pictures, and the result is undefined. `asTexts`
 * would return an empty list instead.
 */
const asPictures: Reader<string[]> = value => (Array.isArray(value) ? asTexts(value) : undefined);

/** URLs of the customer's signature and of pictures. Null if there was no file, or if it couldn't be uploaded. */
const signatureFields = {
  digital_signature: orNull(asText),
  upload_signature_pictures: orNull(asPictures),
};

/** All fields of an enquiry except the lines of its addresses, whose names are numbered. */
export const enquiryFields = {
  ...customerFields,
  ...vehicleFields,
  ...configurationFields,
  ...consentFields,
  ...contactFields,
  ...testDriveFields,
  ...signatureFields,
};

/** Returns the group of an address field for `describeFieldGroups`. All fields of the same address form a group. */
export const groupOfAddressLine = (field: string) => /^(corporate_)?address_line_/.exec(field)?.[0];

/** Tells whether a field contains the name of an address level in this market, such as "Province". */
export const isAddressLabel = (field: string) => /address_line_\d+_name$/.test(field);

/**
 * The fields of each vehicle, in the order in which the user chooses them, such as model, variant and colour. Each
 * choice limits the options of the next field.
 */
const vehicles = [wantedVehicleFields, secondVehicle, thirdVehicle, oldVehicle].map(Object.keys);

const addressOfPlace = (field: string) => /^(.*address_line_)\d+_/.exec(field)?.[1];

/**
 * Tells whether the options of a field depend on another field. A variant depends on its model, and a place on the
 * other places of its address.
 */
export const dependsOnChoice = (field: string, other: string): boolean =>
  other.endsWith('_code') &&
  (vehicles.some(choices => choices.includes(other) && choices.indexOf(field) > choices.indexOf(other)) ||
    (addressOfPlace(field) !== undefined && addressOfPlace(field) === addressOfPlace(other)));

export const groupInEnquiry = describeFieldGroups(
  [
    representativeRole,
    professionFields,
    wantedVehicleFields,
    secondVehicle,
    thirdVehicle,
    exchangeFields,
    configurationFields,
  ],
  groupOfAddressLine,
);

export const addressLines = lines<AddressLines>(/^(corporate_)?address_line_\d/, asText);

export type CompanyFields = FieldsOf<typeof companyFields>;
export type SourceFields = FieldsOf<typeof leadSourceFields>;
export type CustomerFields = FieldsOf<typeof customerFields>;
export type VehicleFields = FieldsOf<typeof vehicleFields>;
export type ConfigurationFields = FieldsOf<typeof configurationFields>;
export type ConsentFields = FieldsOf<typeof consentFields>;
export type DrivenVehicle = Read<typeof asDrivenVehicle>;
export type IdProofFields = FieldsOf<typeof idProofFields>;
export type TestDriveFields = FieldsOf<typeof testDriveFields>;
export type EnquiryFields = FieldsOf<typeof enquiryFields> & AddressLines;
