import { type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { asCount, asFirstOf, asId, asListOf, asRecord } from '@/core/values/readers';
import { changingLead, given, read, write } from '@/services/shapes/requests';
import { confirmed, inBody, inData, required, toasting, wholeBody } from '@/services/shapes/zepShapes';
import { asEnquiryRecord } from './enquiryRecord';
import { asLead, type LeadListPayload } from './leadRecords';

export const getLeadList = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_LIST', given<LeadListPayload>),
  inBody(asRecord({ data: asListOf(asLead) }, { count: asCount, totalLeadCount: asCount })),
);
export const getLeadStatusCounts = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_STATUS_COUNT', given<{ fromDate: string; toDate: string }>),
  inData(asListOf(asRecord({ _id: asRecord({ status: asId }) }, { count: asCount }))),
);

// Operations for a single lead. The operation that creates a lead is in enquiryCreation.ts, because it also logs each
// attempt.

export const fetchEnquiryDetails = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_DETAILS', (id: string, clientSource?: string) =>
    clientSource ? { id, clientSource } : { id },
  ),
  required(inBody(asRecord({ data: asFirstOf(asEnquiryRecord) }))),
);
export const postEditEnquiry = confirmed(
  changingLead(write('ZEP_ENQUIRIES', 'EDIT_LEAD', given<EditEnquiryPayload>)),
  wholeBody,
);
export const removeEnquiryConfigurator = toasting(
  write('ZEP_ENQUIRIES', 'REMOVE_CONFIGURATION', given<{ lead_id: string; config_id: string }>),
  wholeBody,
);
