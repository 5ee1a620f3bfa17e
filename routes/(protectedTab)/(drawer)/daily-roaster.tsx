import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DailyRoasterDrawer = drawerRoute(
  'daily-roaster',
  lazyScreen('RosterScreen', () => import('@/features/leads/screens')),
);
export default DailyRoasterDrawer;
