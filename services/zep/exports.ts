import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, plain, wholeBody } from '@/services/shapes/zepShapes';

export type LeadExportRequest = {
  /** "YYYY-MM-DD" */
  fromDate: string;
  toDate: string;
  lead_mode_id?: string[];
  status?: string[];
  /** The user agreed to handle the customers' data with care. */
  pii_download_consent: true;
  leadDifference: true;
  /** 1 for a link in the history in place of an e-mail */
  is_download?: 1;
};

export const postSendLeadReportViaEmail = plain(
  write('ZEP_ENQUIRIES', 'REQUEST_EXPORT_LEADS_DATA', given<LeadExportRequest>),
  bodyData<unknown>,
);

export type LeadExportHistoryEntry = {
  _id: string;
  reqId: string;
  file_name?: string;
  fromDate: string;
  toDate: string;
  submitted_on: string;
  /** "COMPLETED" when the report is ready */
  current_status: string;
  link_expires_at?: string;
  download_link?: string;
};

export const fetchLeadExportHistory = plain(
  read('ZEP_ENQUIRIES', 'LEAD_EXPORT_REPORT_HISTORY', given<{ page: number }>),
  wholeBody<ZepResponse<LeadExportHistoryEntry[]> & { totalCount?: number }>,
);
