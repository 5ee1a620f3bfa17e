import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DailyRoasterDrawer = drawerRoute(
  'daily-roaster',
  lateScreen('RosterScreen', () => import('@/features/leads/screens')),
);
export default DailyRoasterDrawer;
