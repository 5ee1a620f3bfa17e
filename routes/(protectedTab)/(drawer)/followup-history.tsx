import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const FollowupHistoryDrawer = drawerRoute(
  'followup-history',
  lazyScreen('FollowupHistory', () => import('@/features/followups/screens')),
);
export default FollowupHistoryDrawer;
