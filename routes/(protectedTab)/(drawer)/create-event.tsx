import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateEventDrawer = drawerRoute(
  'create-event',
  lateScreen('CreateEvent', () => import('@/features/events/screens')),
);
export default CreateEventDrawer;
