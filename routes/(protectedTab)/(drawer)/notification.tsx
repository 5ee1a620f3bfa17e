import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const NotificationDrawer = drawerRoute(
  'notification',
  lazyScreen('Notification', () => import('@/features/notifications/Notification')),
);
export default NotificationDrawer;
