import { type PickedFile } from '@/core/device/pickedFile';
import { type EnquiryFields } from './enquiryFields';
import { type QuotationPayload } from './quotationPayload';
import { type Written } from './recordMerge';

// What the enquiry form sends. Without network the store keeps it until it can go out.

export type CreateEnquiryPayload = EnquiryFields & {
  outletId: string;
  business_id?: string;
  lead_mode_id?: string;
  /** Without an owner it is the sender's. */
  owner_id?: string;
  owner_name?: string;
  /** That of the likely purchase date, which the back end tells; none without network */
  status?: string;
  /** When the next contact is due: "YYYY-MM-DDTHH:mm:ss.000Z", the wall-clock time in `userTimezone` */
  email_reminder_date?: string;
  userTimezone?: string;
  /** "DA_M" on the phone, "DA_D" in a browser */
  platform_source?: 'DA_M' | 'DA_D';
  /** What the enquiry was before */
  draft_id?: string;
  potential_id?: string;
  potential_enquiry_id?: string;
  /** A quotation made with the enquiry, which has no lead to name yet */
  quotationDetails?: QuotationPayload;
  isQuotationToBeSent?: boolean;
};

/** The files of an enquiry made without network. What was stored before goes by its address. */
export type ImagesToUpload = {
  digitalSignature?: string | null;
  uploadedImages?: PickedFile[];
  idProof1?: PickedFile | null;
  idProof2?: PickedFile | null;
  testDriveRouteMap?: string | null;
};

/** Where those files lie that are in the storage by now, by the fields for their addresses. Pictures are numbered. */
export type UploadedFiles = Record<string, string>;

export type OfflineEnquiryPayload = CreateEnquiryPayload & {
  imagesToUpload?: ImagesToUpload;
};

export type EditEnquiryPayload = Written<CreateEnquiryPayload> & { id: string };

/** An enquiry as it would be created, to look at or to share. */
export type EnquirySummaryRequest = Partial<CreateEnquiryPayload> & {
  business_type?: 'Sales';
  outlet_name?: string;
  /** 1 for the document itself */
  download_file?: 0 | 1;
  sendThroughEmail?: 0 | 1;
  sendThroughSms?: 0 | 1;
};
