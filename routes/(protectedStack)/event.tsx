import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EventStack = stackRoute(
  'event',
  lateScreen('Event', () => import('@/features/events/screens')),
);
export default EventStack;
