import { addressLines, enquiryFields } from '@/core/enquiry/enquiryFields';
import { asQuotation } from '@/core/enquiry/quotationPayload';
import { asDay, asFirstOf, asFlag, asOnly, asText } from '@/core/values/readers';

export const enquiryDraftFields = {
  ...enquiryFields,
  owner_id: asText,
  owner_name: asText,
  status: asText,
  email_reminder_date: asFirstOf(asDay),
  userTimezone: asText,
  quotationDetails: asQuotation,
  isQuotationToBeSent: asFlag,
};

/** Reads the fields that the enquiry form fills in, without the fields that a service has added. */
export const asEnquiryDraftFields = asOnly(enquiryDraftFields, addressLines);
