import { trackAnswers } from '@/core/screen/lateAnswers';
import { toast } from '@/core/screen/toast';
import { setTotalUnReadNotificationCount } from '@/core/store/app';
import { store } from '@/core/store/store';
import { asBit, asCount, asDay, asId, asListOf, asRecord, asText, type Read } from '@/core/values/readers';
import { firstMessage, shownMessage } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { inBody, passThrough, quiet, saying, toasting, wholeBody } from '@/services/shapes/zepShapes';

const asNotification = asRecord(
  { _id: asId },
  {
    title: asText,
    description: asText,
    created_on: asDay,
    is_read: asBit,
    /** The kind of screen that the notification opens. One of the next fields contains the id of the record to show. */
    dlra_module: asText,
    leadId: asText,
    lead_id: asText,
    prebooking_id: asText,
  },
);
export type NotificationRow = Read<typeof asNotification>;

type NotificationListQuery = {
  skip: number;
  limit: number;
  filter_exp?: string;
  exp_attr_value?: Record<string, number>;
  notification_filters?: string[];
};

/** Selects the notifications to mark as read or, with `is_deleted`, to delete. */
export type NotificationStatusUpdate = {
  id?: string;
  ids?: string[];
  selectAll?: boolean;
  excludedIds?: string[];
  is_deleted?: 1;
};

export const fetchNotifications = toasting(
  read('ZEP_ENQUIRIES', 'GET_NOTIFICATION', given<NotificationListQuery>),
  inBody(asRecord({ data: asListOf(asNotification) }, { total_count: asCount })),
);
export const postNoticationStatusUpdate = saying(
  quiet(write('ZEP_ENQUIRIES', 'UPDATE_NOTIFICATION_STATUS', given<NotificationStatusUpdate>), wholeBody),
  body => firstMessage(body) ?? '',
);

const fetchUnreadCount = passThrough(
  read('ZEP_ENQUIRIES', 'GET_NOTIFICATION', () => ({ show_count: 1, limit: 20, skip: 0 })),
  inBody(asRecord({}, { count: asCount })),
);

const track = trackAnswers();

/**
 * Loads the number of unread notifications for the bell in the header. If the request fails, or if its response is
 * already outdated (see `trackAnswers`), the old number stays.
 */
export async function getTotalUnReadNotificationCount(): ReturnType<typeof fetchUnreadCount> {
  const isWanted = track('unread');
  const result = await fetchUnreadCount();
  if (result.error) toast.leaveToPage(shownMessage(result.message));
  else if (isWanted()) store.dispatch(setTotalUnReadNotificationCount(result.data?.count ?? 0));
  return result;
}
