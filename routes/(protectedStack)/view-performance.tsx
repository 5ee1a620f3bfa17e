import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ViewPerformanceStack = stackRoute(
  'view-performance',
  lazyScreen('ViewPerformance', () => import('@/features/targets/screens')),
);
export default ViewPerformanceStack;
