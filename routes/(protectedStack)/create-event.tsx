import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateEventStack = stackRoute(
  'create-event',
  lazyScreen('CreateEvent', () => import('@/features/events/screens')),
);
export default CreateEventStack;
