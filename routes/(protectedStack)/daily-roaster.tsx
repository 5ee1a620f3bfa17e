import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DailyRoasterStack = stackRoute(
  'daily-roaster',
  lateScreen('RosterScreen', () => import('@/features/leads/screens')),
);
export default DailyRoasterStack;
