import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const FollowupHistoryDrawer = drawerRoute(
  'followup-history',
  lateScreen('FollowupHistory', () => import('@/features/followups/screens')),
);
export default FollowupHistoryDrawer;
