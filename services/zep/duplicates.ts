import { type DuplicateLead } from '@/core/store/app';
import { given, read } from '@/services/shapes/requests';
import { fixedText, quietIfAny, toasting, wholeBody } from '@/services/shapes/zepShapes';
import { type EnquiryRecord } from './enquiryRecord';
import { type ListAnswer, type ListPayload } from './leadRecords';

// Leads of the same customer

type LeadOfCustomer = { id: string; phone?: string; email?: string; outlet_id?: string };

export const fetchDuplicateLeadDetails = toasting(
  read(
    'ZEP_ENQUIRIES',
    'GET_DUPLICATE_LEAD_HISTORY',
    // A whole lead may be handed in; only these fields are sent.
    ({ id, phone, email, outlet_id }: LeadOfCustomer) => ({ id, phone, email, outlet_id }),
  ),
  wholeBody<ListAnswer<DuplicateLead>>,
);

/** A customer with leads at several outlets. */
export type DuplicateLeadGroup = {
  fullName?: string;
  phoneNumber?: string;
  commonEmail?: string;
  duplicates?: DuplicateLead[];
};

export type DuplicatesAcrossOutlets = {
  data?: { results?: DuplicateLeadGroup[]; totalCount?: number };
};

export const fetchDuplicateLeadsAcrossOutlets = quietIfAny(
  read('ZEP_ENQUIRIES', 'GET_DUPLICATE_LEADS', given<ListPayload>),
  wholeBody<DuplicatesAcrossOutlets>,
);

// Whether a customer who is being entered is known already

type DuplicateAnswer = {
  /** The lead, or potential lead, that the customer has */
  results?: EnquiryRecord;
  status?: string;
};

const duplicateCheckResult = ({ results, status }: DuplicateAnswer) => ({
  enquiryDetails: results,
  status,
});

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
