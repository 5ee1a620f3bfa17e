import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { confirmed, fixedText, passThrough, toasting, wholeBody } from '@/services/shapes/zepShapes';
import {
  type EditEnquiryPayload,
  type EditPrebookingPayload,
  type PrebookingPayload,
  type PrebookingStatusChange,
} from './enquiryPayloads';
import { type EnquiryRecord } from './leadRecords';

// Creating an enquiry stands in a file of its own.

export const postEditEnquiry = confirmed(
  write('ZEP_ENQUIRIES', 'EDIT_LEAD', given<EditEnquiryPayload>),
  wholeBody<ZepResponse>,
);
export const removeEnquiryConfigurator = toasting(
  write('ZEP_ENQUIRIES', 'REMOVE_CONFIGURATION', given<{ lead_id: string; config_id: string }>),
  wholeBody<ZepResponse>,
);

// Pre-bookings

export const postCreatePrebooking = fixedText(
  write('ZEP_ENQUIRIES', 'PRE_BOOKING', given<PrebookingPayload>),
  wholeBody<ZepResponse<{ id: string }>>,
  'Error While create prebooking',
  'response',
);
export const postEditPrebooking = fixedText(
  write('ZEP_ENQUIRIES', 'EDIT_PREBOOKING', given<EditPrebookingPayload>),
  wholeBody<ZepResponse>,
  'Error While Edit Prebooking',
  'response',
);

export const postChangePrebookingStatus = confirmed(
  write('ZEP_ENQUIRIES', 'CHANGE_PREBOOKING_STATUS', given<PrebookingStatusChange>),
  wholeBody<ZepResponse>,
);

// Duplicates

type DuplicateAnswer = {
  /** The lead, or potential lead, that the customer has */
  results?: EnquiryRecord;
  status?: string;
};

const duplicateCheckResult = ({ results, status }: DuplicateAnswer) => ({ enquiryDetails: results, status });

export const postCheckIfEnquiryIsDuplicate = fixedText(
  read('ZEP_ENQUIRIES', 'CHECK_ENQUIRY_IS_DUPLICATE', (email: string, phone: string) => ({
    email: email || undefined,
    phone: phone || undefined,
  })),
  duplicateCheckResult,
  'Error Checking if Enquiry is Duplicate',
  'nothing',
);
export const checkIfLeadIsDuplicate = fixedText(
  read('ZEP_ENQUIRIES', 'GET_DUPLICATE_POTENTIAL_LEADS', given<{ phone: string; email: string }>),
  duplicateCheckResult,
);

// Uploads

/** An address that takes one upload, by PUT. */
export const fetchPresignedUrl = passThrough(
  write('ZEP_ENQUIRIES', 'GET_PRESIGNED_URL', given<{ bucketName: string; fileName: string }>),
  wholeBody<ZepResponse & { preSignedURL?: string }>,
);
