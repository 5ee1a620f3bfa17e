import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, plain, wholeBody } from '@/services/shapes/zepShapes';

/** By e-mail, or with `is_download` 1 as a link in the history. */
export const postSendLeadReportViaEmail = plain(
  write('ZEP_ENQUIRIES', 'REQUEST_EXPORT_LEADS_DATA', given<object>),
  bodyData<unknown>,
);
export const fetchLeadExportHistory = plain(
  read('ZEP_ENQUIRIES', 'LEAD_EXPORT_REPORT_HISTORY', given<{ page: number }>),
  wholeBody<ZepResponse<object[]> & { totalCount?: number }>,
);
