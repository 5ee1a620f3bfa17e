import { type DrivenVehicle, type IdProofFields } from '@/core/enquiry/enquiryFields';

// Payloads of the follow-up forms and dialogs. Each form or dialog sends only the fields that it has.

/** Labels and ids of the next planned follow-up */
type NextFollowup = {
  next_followup_mode?: string;
  next_followup_mode_id?: string;
  next_followup_stage?: string;
  next_followup_stage_id?: string;
};

/** The values that tell the back end that no next follow-up is planned. */
export const noNextFollowup = {
  next_followup_mode: '|||',
  next_followup_mode_id: '|||',
  next_followup_stage: '|||',
  next_followup_stage_id: '|||',
} as const satisfies NextFollowup;

type FollowupDetails = NextFollowup & {
  /** The new status of the lead or pre-booking */
  status: string;
  comments?: string;
  current_followup_mode?: string;
  current_followup_mode_id?: string;
  current_followup_stage?: string;
  current_followup_stage_id?: string;
  /** 1 if a next follow-up is planned */
  email_reminder?: 0 | 1;
  /** When the next follow-up is due: "YYYY-MM-DDTHH:mm:ss.000Z", as local time in `userTimezone` */
  email_reminder_date?: string;
  userTimezone?: string;
  /** Usually 1 if the follow-up marks the lead as lost or asks to reopen it, otherwise 0. */
  auto?: number;
};

export type PrebookingFollowupPayload = FollowupDetails & {
  id: string;
};

/** Requests that several leads be marked as lost, or approves these requests. */
export type BulkRequestToLostPayload = NextFollowup & {
  ids: string[];
  status: string;
  comments?: string;
  email_reminder?: 0;
  auto?: number;
  delete_event_data?: 1;
  status_reason?: string;
  status_reason_id?: string;
};

/** A follow-up of an enquiry. Dates are "YYYY-MM-DD". */
export type FollowupPayload = FollowupDetails &
  DrivenVehicle &
  IdProofFields & {
    /**
     * Identifies the submission. If the same submission is sent again, it keeps its key, so that the follow-up is
     * recorded only once.
     */
    idempotency_key: string;
    id: string;
    enquiry_id?: string;
    likely_purchase_date?: string;
    delete_event_data?: 1;
    customer_didnt_receive_call?: 0 | 1;

    /** Why the lead is to be marked as lost */
    status_reason?: string;
    status_reason_id?: string;
    delayed_purchased_date?: string;
    lost_remarks?: string;

    financier_name?: string;
    financier_id?: string;

    /** The test drives that were done */
    modelList?: DrivenVehicle[];
    test_drive_date?: string;
    test_drive_root_image?: string | null;
    digital_signature?: string | null;
    driving_license_number?: string;
    driving_license_expiry_date?: string;

    /** The vehicle of the next test drive */
    model_code_2?: string;
    model_2?: string;
    variant_code_2?: string;
    variant_2?: string;
    test_drive_model_id_2?: string;
    test_drive_model_name_2?: string;
  };
