import { Notification } from '@/features/notifications/Notification';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const NotificationStack = stackRoute('notification', Notification);
export default NotificationStack;
