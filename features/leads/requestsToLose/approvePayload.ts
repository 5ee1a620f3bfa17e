import { Config } from '@/core/settings/config';
import { type BulkRequestToLostPayload, noNextFollowup } from '@/services/zep/followupPayloads';

/** Returns the request that approves the loss of leads. */
export const generateBulkRequestToLostPayload = (ids: string[], auto = 1): BulkRequestToLostPayload => ({
  ids,
  status: Config.LOST_ID,
  auto,
  delete_event_data: 1,
  ...noNextFollowup,
});
