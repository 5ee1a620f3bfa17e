import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const HighFivesDrawer = drawerRoute(
  'high-fives',
  lateScreen('HighFivesOfMarket', () => import('@/features/highFives/HighFivesOfMarket')),
);
export default HighFivesDrawer;
