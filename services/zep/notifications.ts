import { trackAnswers } from '@/core/screen/lateAnswers';
import { setTotalUnReadNotificationCount } from '@/core/store/app';
import { store } from '@/core/store/store';
import { firstMessage, type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { passThrough, quiet, saying, toasting, wholeBody } from '@/services/shapes/zepShapes';

export type NotificationRow = {
  _id: string;
  title?: string;
  description?: string;
  created_on?: string;
  is_read?: 0 | 1;
  /** Names the screen to open, for the record named beside it. */
  dlra_module?: string;
  leadId?: string;
  lead_id?: string;
  prebooking_id?: string;
};

type NotificationListQuery = {
  skip: number;
  limit: number;
  filter_exp?: string;
  exp_attr_value?: Record<string, number>;
  notification_filters?: string[];
};

/** Which notifications were read, or with `is_deleted` are to go. */
export type NotificationStatusUpdate = {
  id?: string;
  ids?: string[];
  selectAll?: boolean;
  excludedIds?: string[];
  is_deleted?: 1;
};

export const fetchNotifications = toasting(
  read('ZEP_ENQUIRIES', 'GET_NOTIFICATION', given<NotificationListQuery>),
  wholeBody<ZepResponse<NotificationRow[]> & { total_count?: number }>,
);
export const postNoticationStatusUpdate = saying(
  quiet(
    write('ZEP_ENQUIRIES', 'UPDATE_NOTIFICATION_STATUS', given<NotificationStatusUpdate>),
    wholeBody<ZepResponse>,
  ),
  body => firstMessage(body) ?? '',
);

const fetchUnreadCount = passThrough(
  read('ZEP_ENQUIRIES', 'GET_NOTIFICATION', () => ({ show_count: 1, limit: 20, skip: 0 })),
  wholeBody<ZepResponse & { count?: number }>,
);

const track = trackAnswers();

/** Keeps the count for the header's bell, which is as it was after a failure or an answer that comes too late. */
export async function getTotalUnReadNotificationCount(): ReturnType<typeof fetchUnreadCount> {
  const isWanted = track('unread');
  const result = await fetchUnreadCount();
  if (!result.error && isWanted()) store.dispatch(setTotalUnReadNotificationCount(result.data?.count ?? 0));
  return result;
}
