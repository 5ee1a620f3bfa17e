import { number, optionalDay } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { type Lead } from '@/backend/records/leads';
import { pageSize } from '@/backend/services/listQuery';
import { uploadUrl } from '@/backend/services/storage';
import { done, success, type ZepOperations } from '@/backend/services/zep';
import { type LeadExportHistoryEntry } from '@/services/zep/exports';
import { selectLeads } from './leadSelection';

const columns: (keyof Lead & string)[] = [
  'enquiry_id',
  'first_name',
  'last_name',
  'Phone',
  'lead_status',
  'model',
  'owner_name',
];

const PREPARATION_MS = 5000;

const asOfNow = (report: LeadExportHistoryEntry) =>
  Date.now() - Date.parse(report.submitted_on ?? '') < PREPARATION_MS
    ? report
    : { ...report, current_status: 'COMPLETED' };

const cell = (value: unknown) => `"${String(value ?? '').replaceAll('"', '""')}"`;

export const leadExportOperations: ZepOperations = {
  // Creates a report of leads to download, which is ready after a few seconds. If the user wants it by e-mail, only a
  // message is returned, because this server can't send e-mails.
  '/v1/leads/raise-request-exportLeads': call => {
    const { pii_download_consent, leadDifference: _, is_download, ...query } = call.body;
    if (pii_download_consent !== true) refuse(400, '"pii_download_consent" must be true');
    const leads = selectLeads(call, query);
    if (is_download !== 1) return done('The report is on its way by email');

    const { records, person, c } = call;
    const reqId = `EXP${records.leadExports.length + 1}`;
    const file = `${reqId}.csv`;
    const lines = [columns, ...leads.map(lead => columns.map(name => lead[name]))];
    const csv = lines.map(line => line.map(cell).join(',')).join('\r\n');
    records.uploads.set(`exports/${file}`, {
      type: 'text/csv',
      bytes: new TextEncoder().encode(csv).buffer,
    });
    records.leadExports.unshift({
      _id: reqId,
      reqId,
      userName: person.userName,
      file_name: file,
      fromDate: optionalDay(query, 'fromDate'),
      toDate: optionalDay(query, 'toDate'),
      submitted_on: new Date().toISOString(),
      current_status: 'PROCESSING',
      link_expires_at: new Date(Date.now() + 86_400_000).toISOString(),
      download_link: uploadUrl(c, 'exports', file),
    });
    return success({ reqId });
  },

  '/v1/leads/get-raise-request-export-data': ({ body, records, person }) => {
    const own = records.leadExports.filter(one => one.userName === person.userName);
    const page = number(body, 'page');
    const shown = own.slice((page - 1) * pageSize, page * pageSize);
    return success(shown.map(asOfNow), { totalCount: own.length });
  },
};
