import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const NotificationStack = stackRoute(
  'notification',
  lateScreen('Notification', () => import('@/features/notifications/Notification')),
);
export default NotificationStack;
