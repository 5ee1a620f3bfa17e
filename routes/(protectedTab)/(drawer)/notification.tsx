import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const NotificationDrawer = drawerRoute(
  'notification',
  lateScreen('Notification', () => import('@/features/notifications/Notification')),
);
export default NotificationDrawer;
