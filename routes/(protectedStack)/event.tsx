import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EventStack = stackRoute(
  'event',
  lazyScreen('Event', () => import('@/features/events/screens')),
);
export default EventStack;
