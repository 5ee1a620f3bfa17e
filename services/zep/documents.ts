import { type EnquirySummaryRequest } from '@/core/enquiry/enquiryPayloads';
import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { asListOf, asRecord, asText } from '@/core/values/readers';
import { changingLead, download, given, sendOrDownload, write } from '@/services/shapes/requests';
import { confirmed, fixedText, inBody, wholeBody } from '@/services/shapes/zepShapes';

// With `download_file: 1`, the services return the PDF itself, as plain Base64 text. For a brochure, they return its
// URL instead.

export const shareEnquirySummary = confirmed(
  sendOrDownload('ZEP_ENQUIRIES', 'CREATE_LEAD_PREVIEW', given<EnquirySummaryRequest>),
  wholeBody,
);
export const postSendQuoation = confirmed(
  changingLead(sendOrDownload('ZEP_ENQUIRIES', 'SEND_QUOTATION', given<QuotationPayload>)),
  wholeBody,
);

type BrochureRequest = {
  /** The lead's id. Missing if only the brochures' URLs are requested */
  id?: string;
  /** Codes of the models whose brochures are sent */
  model: string[];
  email?: string;
  phone?: string;
  download_file?: 1;
};

/** Sends the brochures of one or more models to a customer. With `download_file: 1`, returns their URLs instead. */
export const postSendBrochure = confirmed(
  write('ZEP_ENQUIRIES', 'SEND_BROCHURE', given<BrochureRequest>),
  inBody(asRecord({ data: asListOf(asText) })),
);
export const sendProformaInvoice = fixedText(
  changingLead(sendOrDownload('ZEP_ENQUIRIES', 'SHARE_PROFORMA', given<{ id: string; download_file?: 1 }>)),
  wholeBody,
  'Error Sending Proforma Invoice',
  'response',
);
export const downloadInvoiceAndContract = confirmed(
  download(
    'ZEP_ENQUIRIES',
    'DOWNLOAD_PREBOOKING_DOCUMENTS',
    given<{ id: string; type: 'invoice' | 'contract' }>,
  ),
  wholeBody,
);
