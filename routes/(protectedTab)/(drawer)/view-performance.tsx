import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ViewPerformanceDrawer = drawerRoute(
  'view-performance',
  lateScreen('ViewPerformance', () => import('@/features/targets/screens')),
);
export default ViewPerformanceDrawer;
