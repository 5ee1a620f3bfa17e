import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const RemarkHistoryDrawer = drawerRoute(
  'remark-history',
  lateScreen('RemarkHistory', () => import('@/features/followups/screens')),
);
export default RemarkHistoryDrawer;
