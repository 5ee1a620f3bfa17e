import { number, optionalNumber, optionalText, texts } from '@/backend/http/fields';
import { type Notification } from '@/backend/records/notifications';
import { done, success, type ZepCall, type ZepOperations } from '@/backend/services/zep';

const ownNotifications = ({ records, person, outlet }: ZepCall): Notification[] =>
  records.notifications.filter(one => one.userName === person.userName && one.outlet_id === outlet);

export const notificationOperations: ZepOperations = {
  // Returns the user's notifications or, with "show_count", only the number of unread ones.
  '/v1/notification/get-notification': call => {
    const { body } = call;
    const own = ownNotifications(call);
    const unread = own.filter(one => !one.is_read).length;
    if (optionalNumber(body, 'show_count') === 1) return done('Success', { count: unread });

    const kinds = texts(body, 'notification_filters').filter(Boolean);
    const found = own.filter(one => kinds.length === 0 || kinds.includes(one.dlra_module ?? ''));
    const skip = number(body, 'skip');
    return success(found.slice(skip, skip + number(body, 'limit')), { total_count: found.length });
  },

  // Marks notifications as read, or deletes them. The request contains the ids of these notifications, or `selectAll`
  // with the ids to leave out.
  '/v1/notification/update-notification': call => {
    const { body, records } = call;
    const ids = [optionalText(body, 'id'), ...texts(body, 'ids')];
    const kept = texts(body, 'excludedIds');
    const chosen = ownNotifications(call).filter(({ _id }) =>
      body.selectAll === true ? !kept.includes(_id) : ids.includes(_id),
    );
    if (optionalNumber(body, 'is_deleted') === 1) {
      records.notifications = records.notifications.filter(one => !chosen.includes(one));
      return done('Notifications deleted');
    }
    for (const notification of chosen) notification.is_read = 1;
    return done('Notifications marked as read');
  },
};
