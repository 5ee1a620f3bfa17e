// What is known of an enquiry. Its form sends these fields, its record and its drafts hold them. What was chosen from a list
// goes by id and text, in two fields.

type Flag = 0 | 1;

/**
 * Lines of free text under their numbers. A level of the address stands two numbers higher than the market counts it: the
 * place, its code, and as the name what such a level is called.
 */
export type CustomerAddressFields = {
  [line: `address_line_${number}`]: string | undefined;
  [level: `address_line_${number}_${'code' | 'name' | 'value'}`]: string | undefined;
};

export type CorporateAddressFields = {
  [line: `corporate_address_line_${number}`]: string | undefined;
  [level: `corporate_address_line_${number}_${'code' | 'name' | 'value'}`]: string | undefined;
};

type CorporateFields = {
  corporate_name?: string;
  corporate_phone_number?: string;
  corporate_email?: string;
  quantity?: string | number;
  representative_name?: string;
  representative_role_id?: string;
  representative_role?: string;
  representative_role_other?: string;
  company_type_id?: string;
  company_type?: string;
  company_vat_number?: string;
  company_legal_form_id?: string;
  company_legal_form?: string;
  additional_contact_person?: string;
  industry?: string;
  fleet_requirements?: string;
  fleet_purchase_type_id?: string;
  fleet_purchase_type?: string;
};

/** Where the lead comes from. Of the source "event" the event is the sub-source. */
export type SourceFields = {
  lead_source_id?: string;
  lead_source?: string;
  lead_sub_source_id?: string;
  lead_sub_source_name?: string;
  lead_source_event_id?: string;
  lead_source_event_name?: string;
};

export type CustomerFields = CorporateFields &
  SourceFields & {
    title?: string;
    salutation?: string;
    first_name?: string;
    middle_name?: string;
    last_name?: string;
    Phone?: string;
    Email?: string;
    customer_type_id?: string;
    customer_type?: string;
    profession_id?: string;
    profession?: string;
    profession_others?: string;
    sub_profession_id?: string;
    sub_profession_name?: string;
    reason_for_purchase_id?: string;
    reason_for_purchase?: string;
    is_finance_adopted?: boolean | null;
  };

/** The second and third choice are null when there is none. */
type PreferredVehicles = {
  model_code?: string;
  model?: string;
  variant_code?: string;
  variant?: string;
  color_code?: string;
  color?: string;
  model_secondary_preference_code?: string | null;
  model_secondary_preference?: string | null;
  variant_secondary_preference_code?: string | null;
  variant_secondary_preference?: string | null;
  color_secondary_preference_code?: string | null;
  color_secondary_preference?: string | null;
  model_third_preference_code?: string | null;
  model_third_preference?: string | null;
  variant_third_preference_code?: string | null;
  variant_third_preference?: string | null;
  color_third_preference_code?: string | null;
  color_third_preference?: string | null;
};

/** The customer's present vehicle, which the dealership takes back. */
export type OldVehicleFields = {
  want_to_exchange?: Flag;
  manufacturer_code?: string;
  manufacturer?: string;
  old_model_code?: string;
  old_model?: string;
  old_variant_code?: string;
  old_variant?: string;
  old_color_code?: string;
  old_color?: string;
  old_model_manufacturer_other?: string;
  old_model_name_other?: string;
  scrapping_program?: Flag;
  scrap_own_car?: Flag;
};

export type VehicleFields = PreferredVehicles &
  OldVehicleFields & {
    buyer_type_id?: string;
    buyer_type?: string;
    /** 1 for "No" as the answer to whether this is the customer's first vehicle of the make */
    existing_karvon_customer?: Flag;
    payment_mode_id?: string;
    payment_mode?: string;
    old_vehical_year?: string;
    old_vehical_running_km?: string;
    old_car_registration_number?: string;
  };

/** The vehicle that the customer has put together online. */
export type ConfigurationFields = {
  config_id?: string;
  config_model?: string;
  config_model_code?: string;
  config_variant?: string;
  config_variant_code?: string;
  config_color?: string;
  config_color_code?: string;
  config_submitted_on?: string;
  config_pdf_path?: string;
};

type ConsentFlags = {
  call_centre_consent?: Flag;
  phone_consent?: Flag;
  email_consent?: Flag;
  tnc_consent?: Flag;
  privacy_policy_consent?: Flag;
  share_personal_details_with_dealer?: Flag;
  marketing_email_consent?: Flag;
  marketing_phone_consent?: Flag;
  marketing_sms_consent?: Flag;
  marketing_post_consent?: Flag;
  marketing_consent_via_distributor?: Flag;
  marketing_consent_via_dealer?: Flag;
  marketing_for_research_consent?: Flag;
  direct_marketing_consent?: Flag;
};

export type ConsentFields = ConsentFlags & {
  /** The text that the customer saw beside each consent */
  cmp_labels?: Partial<Record<keyof ConsentFlags, string>>;
};

/** A test drive that was done. */
export type DrivenVehicle = {
  model_code?: string;
  model?: string;
  variant_code?: string;
  variant?: string;
  test_drive_model_id?: string;
  test_drive_model_name?: string;
  test_drive_distance?: number;
  test_drive_duration?: number;
};

/** What was done with the customer, and what is planned next. */
type ContactFields = {
  current_followup_mode_id?: string;
  current_followup_mode?: string;
  current_followup_stage_id?: string;
  current_followup_stage?: string;
  next_followup_mode_id?: string;
  next_followup_mode?: string;
  next_followup_stage_id?: string;
  next_followup_stage?: string;
  likely_purchase_date?: string;
  comments?: string;
};

/** A document that the customer showed; its address is null when there was no picture, or none could be uploaded. */
export type IdProofFields = {
  id_proof_1_id?: string;
  id_proof_1_name?: string;
  id_proof_1_value?: string;
  id_proof_1_url?: string | null;
  id_proof_2_id?: string;
  id_proof_2_name?: string;
  id_proof_2_value?: string;
  id_proof_2_url?: string | null;
};

/** The second vehicle is that of the next test drive. */
export type TestDriveFields = IdProofFields & {
  modelList?: DrivenVehicle[];
  test_drive_date?: string;
  test_drive_distance?: number;
  test_drive_duration?: number;
  test_drive_model_code?: string;
  test_drive_model?: string;
  test_drive_variant_code?: string;
  test_drive_variant?: string;
  test_drive_model_id?: string;
  test_drive_model_name?: string;
  test_drive_route_map?: string | null;
  driving_license_number?: string;
  driving_license_expiry_date?: string;
  model_code_2?: string;
  model_2?: string;
  variant_code_2?: string;
  variant_2?: string;
  test_drive_model_id_2?: string;
  test_drive_model_name_2?: string;
};

/** Stored files by their addresses; null when there was none, or none could be uploaded. */
type SignatureFields = {
  digital_signature?: string | null;
  upload_signature_pictures?: string[] | null;
};

export type EnquiryFields = CustomerFields &
  CustomerAddressFields &
  CorporateAddressFields &
  VehicleFields &
  ConfigurationFields &
  ConsentFields &
  ContactFields &
  TestDriveFields &
  SignatureFields;
