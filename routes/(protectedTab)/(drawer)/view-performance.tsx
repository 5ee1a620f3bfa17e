import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ViewPerformanceDrawer = drawerRoute(
  'view-performance',
  lazyScreen('ViewPerformance', () => import('@/features/targets/screens')),
);
export default ViewPerformanceDrawer;
