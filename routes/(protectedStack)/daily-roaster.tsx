import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DailyRoasterStack = stackRoute(
  'daily-roaster',
  lazyScreen('RosterScreen', () => import('@/features/leads/screens')),
);
export default DailyRoasterStack;
