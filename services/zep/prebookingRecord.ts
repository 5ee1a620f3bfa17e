import {
  type CustomerAddressFields,
  type IdProofFields,
  type OldVehicleFields,
} from '@/core/enquiry/enquiryFields';
import { type ChargeRow, type DiscountRow, type TaxRow } from '@/core/enquiry/quotationPayload';

// A pre-booking. The booking, the invoice and the delivery of the same vehicle are later states of its record: each adds
// fields and sends the others back as they were.

/** The first entry is the address of the bill, a second one that of the delivery, with who takes it. */
export type PrebookingAddress = CustomerAddressFields &
  IdProofFields & {
    first_name?: string;
    middle_name?: string;
    last_name?: string;
  };

type CompanyFields = {
  corporate_name?: string;
  corporate_phone_number?: string;
  corporate_email?: string;
  quantity?: number;
  representative_name?: string;
  representative_role_id?: string;
  representative_role?: string;
  representative_role_other?: string;
  company_type_id?: string;
  company_type?: string;
  company_vat_no?: string;
  company_legal_form_id?: string;
  company_legal_form?: string;
  company_bank_name?: string;
  company_bank_account?: string;
  industry?: string;
};

type CustomerFields = CompanyFields & {
  first_name?: string;
  middle_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
  customer_type_id?: string;
  customer_type?: string;
  gender_id?: string;
  gender?: string;
  date_of_birth?: string;
  marital_status_id?: string;
  marital_status?: string;
  hobbies?: string;
  family_children?: string;
  personal_interests?: string;
  address?: PrebookingAddress[];
  isSameAsBillingAddress?: boolean;
};

type VehicleFields = OldVehicleFields & {
  model_code?: string;
  model?: string;
  variant_code?: string;
  variant?: string;
  color_code?: string;
  color?: string;
  vehicle_sale_type_id?: string;
  vehicle_sale_type?: string;
  old_make_year?: string;
  with_car_reservation?: 0 | 1;
  factory_order?: boolean;
  snp_order_number?: string;
  vin_number_data?: string[];
};

/** Warranty, insurance and the like, by their numbers in ALLIED_BUSINESS_DATA. */
type AlliedBusinessFields = {
  [field: `allied_business_${number}_${'name' | 'value' | 'review'}`]: string | undefined;
};

/** A price in the base currency, and how it is paid. */
type PriceFields = {
  base_price?: string;
  currency_id?: string;
  currency_name?: string;
  taxes?: TaxRow[];
  charges?: ChargeRow[];
  discounts?: DiscountRow[];
  totalPrice?: number;
  totalPriceWithoutTax?: number;
  payment_mode_id?: string;
  payment_mode?: string;
  leasing_company_id?: string;
  leasing_company_name?: string;
  lease_amount?: string;
  lease_tenure_id?: string;
  lease_tenure?: string;
  financer_id?: string;
  financer_name?: string;
  finance_amount?: string;
};

/** What the customer pays at once. */
type DepositFields = {
  pre_booking_amount?: string;
  pre_booking_currency_id?: string;
  pre_booking_currency_name?: string;
  pre_booking_payment_mode_id?: string;
  pre_booking_payment_mode?: string;
  payment_at_dealership?: boolean;
  refrence_number?: string;
  prebooking_payer_name?: string;
  prebooking_contact_number?: string;
};

type PlanFields = {
  tentative_delivery_date?: string;
  next_followup_mode_id?: string;
  next_followup_mode?: string;
  next_followup_stage_id?: string;
  next_followup_stage?: string;
  /** "YYYY-MM-DDTHH:mm:ss.000Z", the wall-clock time in `userTimezone` */
  email_reminder_date?: string;
  userTimezone?: string;
  comments?: string;
};

/** Stored files by their addresses, and the contact whose one-time password was right. */
type ProofFields = {
  digital_signature?: string | null;
  agreement_document?: string[];
  verified_email?: string;
  verified_phone?: string;
  verified_otp?: string;
};

/** Added with the invoice and the delivery. */
type InvoiceFields = {
  roadTax?: string;
  snp?: string;
  vin?: string[];
  invoice_number?: string;
  invoice_date?: string;
  delivery_date?: string;
};

export type PrebookingFields = CustomerFields &
  VehicleFields &
  AlliedBusinessFields &
  PriceFields &
  DepositFields &
  PlanFields &
  ProofFields &
  InvoiceFields;

export type PrebookingRecord = PrebookingFields & {
  _id: string;
  lead_id?: string;
  outlet_id?: string;
  status?: string;
  lead_status?: string;
  /** The numbers that users see. */
  prebooking_id?: string;
  lead_enquiry_id?: string;
  lead_source?: string;
  owner_id?: string;
  owner_name?: string;
  submitted_on?: string;
  lead_submitted_on?: string;
  /** 1 once a proforma invoice has been sent */
  isSendPerformaDone?: string | number;
  registration_amount?: string;
  booking_number?: string;
  booking_date?: string;
  vin_number?: string;
};
