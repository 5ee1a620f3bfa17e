import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const RemarkHistoryStack = stackRoute(
  'remark-history',
  lateScreen('RemarkHistory', () => import('@/features/followups/screens')),
);
export default RemarkHistoryStack;
