import { type LeadExportHistoryEntry } from '@/services/zep/exports';
import { day } from './days';
import { type Person } from './people';

type LeadExport = LeadExportHistoryEntry & { userName: string };

const DAY_MS = 86_400_000;
const ago = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();

/**
 * Creates sample reports of exported leads for everybody who may export leads. There are enough to fill more than one
 * page. Of the three newest reports, the first has no file, and the links of the other two are still valid. All other
 * links have expired.
 */
export const createLeadExports = (people: Person[]): LeadExport[] =>
  people
    .filter(({ designation }) => ['TL', 'SM', 'SALESGM'].includes(designation))
    .flatMap(({ userName, code }) =>
      Array.from({ length: 25 }, (_, at): LeadExport => {
        const reqId = `EXP-${code}-${25 - at}`;
        const isNew = at < 3;
        return {
          _id: reqId,
          reqId,
          userName,
          file_name: at === 2 ? 'Enquiries of the spring fair.csv' : `${reqId}.csv`,
          fromDate: day(-90 - at * 7),
          toDate: day(-1 - at * 7),
          submitted_on: ago(1 + at * 7),
          current_status: 'COMPLETED',
          link_expires_at: isNew ? ago(-2) : ago(at * 7),
          // The newest report has no file, so that testers can see what happens if the service loses one.
          download_link:
            at === 0 ? undefined : `data:text/csv,${encodeURIComponent('enquiry_id,first_name')}`,
        };
      }),
    );
