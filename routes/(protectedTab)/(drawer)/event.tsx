import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EventDrawer = drawerRoute(
  'event',
  lazyScreen('Event', () => import('@/features/events/screens')),
);
export default EventDrawer;
