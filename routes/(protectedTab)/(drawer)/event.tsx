import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EventDrawer = drawerRoute(
  'event',
  lateScreen('Event', () => import('@/features/events/screens')),
);
export default EventDrawer;
