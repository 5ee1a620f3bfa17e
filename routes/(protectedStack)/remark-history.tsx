import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const RemarkHistoryStack = stackRoute(
  'remark-history',
  lazyScreen('RemarkHistory', () => import('@/features/followups/screens')),
);
export default RemarkHistoryStack;
