import { pastMoment } from './days';
import { type Lead } from './leads';

export type CallLog = { lead_id: string; time: string };

/**
 * Creates the sample call logs. Each customer who has been called was called three times: twice on the first day, and
 * once today.
 */
export const createCallLogs = (leads: Lead[]): CallLog[] =>
  leads.flatMap(({ _id, first_call_log: first }) =>
    first
      ? [first, `${first.slice(0, 10)}T17:30:00.000Z`, pastMoment(0, '08:40')].map(time => ({
          lead_id: _id,
          time,
        }))
      : [],
  );
