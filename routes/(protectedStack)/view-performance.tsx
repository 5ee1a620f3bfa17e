import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ViewPerformanceStack = stackRoute(
  'view-performance',
  lateScreen('ViewPerformance', () => import('@/features/targets/screens')),
);
export default ViewPerformanceStack;
