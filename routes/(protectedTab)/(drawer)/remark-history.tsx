import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const RemarkHistoryDrawer = drawerRoute(
  'remark-history',
  lazyScreen('RemarkHistory', () => import('@/features/followups/screens')),
);
export default RemarkHistoryDrawer;
