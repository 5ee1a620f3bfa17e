import { Notification } from '@/features/notifications/Notification';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('notification', Notification);
