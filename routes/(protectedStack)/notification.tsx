import { Notification } from '@/features/notifications/Notification';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('notification', Notification);
