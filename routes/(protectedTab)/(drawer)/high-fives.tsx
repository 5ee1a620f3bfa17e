import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const HighFivesDrawer = drawerRoute(
  'high-fives',
  lazyScreen('HighFivesOfMarket', () => import('@/features/highFives/HighFivesOfMarket')),
);
export default HighFivesDrawer;
