import { Notification } from '@/features/notifications/Notification';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const NotificationDrawer = drawerRoute('notification', Notification);
export default NotificationDrawer;
