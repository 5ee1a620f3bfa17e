import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const FollowupHistoryStack = stackRoute(
  'followup-history',
  lateScreen('FollowupHistory', () => import('@/features/followups/screens')),
);
export default FollowupHistoryStack;
