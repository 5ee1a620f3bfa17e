import { type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { type ZepResponse } from '@/services/serviceResult';
import { changingLead, given, read, write } from '@/services/shapes/requests';
import { bodyData, bodyOfRecord, confirmed, toasting, wholeBody } from '@/services/shapes/zepShapes';
import { type EnquiryRecord } from './enquiryRecord';
import { type LeadListAnswer, type LeadListPayload, type LeadStatusCount } from './leadRecords';

export const getLeadList = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_LIST', given<LeadListPayload>),
  wholeBody<LeadListAnswer>,
);
export const getLeadStatusCounts = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_STATUS_COUNT', given<{ fromDate: string; toDate: string }>),
  bodyData<LeadStatusCount[]>,
);

// One lead. Its creation, which is tracked, stands in enquiryCreation.ts.

export const fetchEnquiryDetails = toasting(
  read('ZEP_ENQUIRIES', 'LEAD_DETAILS', (id: string, clientSource?: string) =>
    clientSource ? { id, clientSource } : { id },
  ),
  bodyOfRecord<EnquiryRecord>,
);
export const postEditEnquiry = confirmed(
  changingLead(write('ZEP_ENQUIRIES', 'EDIT_LEAD', given<EditEnquiryPayload>)),
  wholeBody<ZepResponse>,
);
export const removeEnquiryConfigurator = toasting(
  write('ZEP_ENQUIRIES', 'REMOVE_CONFIGURATION', given<{ lead_id: string; config_id: string }>),
  wholeBody<ZepResponse>,
);
