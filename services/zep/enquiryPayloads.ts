// What the wizards send: the fields that every market has. The sections of a wizard add those that settings switch on.

export type CreateEnquiryPayload = {
  outletId: string;
  /** Without an owner it is the sender's. */
  owner_id?: string;
  owner_name?: string;
  lead_mode_id?: string;
  lead_source_id?: string;
  lead_source?: string;

  first_name?: string;
  last_name?: string;
  /** One of them at least */
  Phone?: string;
  Email?: string;

  model_code?: string;
  model?: string;
  variant_code?: string;
  variant?: string;
  color_code?: string;
  color?: string;

  status: string;
  likely_purchase_date?: string;
  comments?: string;
  /** When the next contact is due: "YYYY-MM-DDTHH:mm:ss.000Z", the wall-clock time in `userTimezone` */
  email_reminder_date?: string;
  userTimezone?: string;
  [field: string]: unknown;
};

export type EditEnquiryPayload = Partial<CreateEnquiryPayload> & {
  id: string;
};

/** An enquiry as it would be created, to look at or to share. */
export type EnquirySummaryRequest = Partial<CreateEnquiryPayload> & {
  /** 1 for the document itself */
  download_file?: 0 | 1;
  sendThroughEmail?: 1;
  sendThroughSms?: 1;
};
