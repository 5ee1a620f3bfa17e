import { Config } from '@/core/settings/config';
import { periodOfDay } from './periods';

/** Returns the request for the open leads to follow up on a day. */
export const generateLeadListPayload = (day: Date) => ({
  qualified: [1],
  status: Config.OPEN_LEAD_STATUS_LIST,
  last_modified_date: 1,
  followup: 1,
  ...periodOfDay(day),
});
