import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateEventStack = stackRoute(
  'create-event',
  lateScreen('CreateEvent', () => import('@/features/events/screens')),
);
export default CreateEventStack;
