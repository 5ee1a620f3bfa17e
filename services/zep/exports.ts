import {
  asCount,
  asDay,
  asId,
  asListOf,
  asRecord,
  asText,
  asTextOrBlank,
  type Read,
} from '@/core/values/readers';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, inBody, plain } from '@/services/shapes/zepShapes';

export type LeadExportRequest = {
  /** "YYYY-MM-DD" */
  fromDate: string;
  toDate: string;
  lead_mode_id?: string[];
  status?: string[];
  /** The user agreed to handle the customers' data with care. */
  pii_download_consent: true;
  leadDifference: true;
  /** 1 requests a link in the export history instead of an e-mail */
  is_download?: 1;
};

export const postSendLeadReportViaEmail = plain(
  write('ZEP_ENQUIRIES', 'REQUEST_EXPORT_LEADS_DATA', given<LeadExportRequest>),
  bodyData,
);

const asExportHistoryEntry = asRecord(
  { _id: asId, reqId: asTextOrBlank },
  {
    file_name: asText,
    fromDate: asText,
    toDate: asText,
    submitted_on: asDay,
    /** "COMPLETED" when the report is ready */
    current_status: asText,
    link_expires_at: asDay,
    download_link: asText,
  },
);
export type LeadExportHistoryEntry = Read<typeof asExportHistoryEntry>;

export const fetchLeadExportHistory = plain(
  read('ZEP_ENQUIRIES', 'LEAD_EXPORT_REPORT_HISTORY', given<{ page: number }>),
  inBody(asRecord({ data: asListOf(asExportHistoryEntry) }, { totalCount: asCount })),
);
