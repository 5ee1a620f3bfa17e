import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateEventDrawer = drawerRoute(
  'create-event',
  lazyScreen('CreateEvent', () => import('@/features/events/screens')),
);
export default CreateEventDrawer;
