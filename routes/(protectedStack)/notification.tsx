import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const NotificationStack = stackRoute(
  'notification',
  lazyScreen('Notification', () => import('@/features/notifications/Notification')),
);
export default NotificationStack;
