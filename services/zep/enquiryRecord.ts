import { type EnquiryFields } from '@/core/enquiry/enquiryFields';
import { type LeadListItem } from './leadRecords';

type Milestones = {
  first_contact_done?: 0 | 1;
  is_show_room_visit_done?: 0 | 1;
  is_testdrive_done?: 0 | 1;
  is_quotation_done?: 0 | 1;
  is_home_visit_done?: 0 | 1;
  is_prebooking_done?: 0 | 1;
  is_prebooking_confirmed?: 0 | 1;
  is_in_progress_of_bank_application_done?: 0 | 1;
  is_bank_approved_done?: 0 | 1;
};

/** Moments of the enquiry's course, each on the clock of its own stamp. */
type Course = {
  previous_lead_assigned_date?: string;
  first_followup_date_time?: string;
  first_call_log?: string;
  last_followup_date?: string;
  preferred_date_time?: string;
  /** Hours, minutes and seconds from the assignment to the first contact: "0:45:40" */
  followup_TAT?: string;
};

/** All that the back end knows of one enquiry. */
export type EnquiryRecord = Omit<LeadListItem, 'email_reminder_date'> &
  EnquiryFields &
  Milestones &
  Course & {
    /** The customer, to the keeper of the consents */
    user_key?: string;
    outlet_id?: string;
    prebooking_doc_id?: string;
    /** Reminders come as one date or as a list. */
    email_reminder_date?: string | string[];
    lead_mode_id?: string;
    lead_sub_source?: string;
    lead_source_category?: string;
    business_type?: string;
    industry_type?: string;
    status_reason_id?: string;
    financier_id?: string;
    financier_name?: string;
    my_karvon_id?: string;
    vehicleClass?: string;
    vehicleEngine?: string;
    transmission?: string;
    old_vehical_purchase_date?: string;
    /** Remarks of the distributor, of the dealership and of the customer */
    remark?: string;
    last_followup_comment?: string;
    customer_remark?: string;
  };
