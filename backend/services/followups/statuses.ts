import { optionalText, text } from '@/backend/http/fields';
import { bookingStatuses, openStatuses, type StatusKey, statuses } from '@/backend/records/leadStatuses';
import { success, type ZepOperations } from '@/backend/services/zep';

const forLeads: StatusKey[] = [...openStatuses, 'lossRequested'];
const forPrebookings: StatusKey[] = ['prebooked', 'confirmed', ...bookingStatuses];

export const statusOperations: ZepOperations = {
  '/v1/followup/get-status': ({ body }) => {
    text(body, 'application');
    const offered = optionalText(body, 'prebooking_followup') === 'Y' ? forPrebookings : forLeads;
    return success(offered.map(key => ({ id: statuses[key].id, lead_status: statuses[key].name })));
  },
};
