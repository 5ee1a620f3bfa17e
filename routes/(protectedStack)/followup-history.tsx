import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const FollowupHistoryStack = stackRoute(
  'followup-history',
  lazyScreen('FollowupHistory', () => import('@/features/followups/screens')),
);
export default FollowupHistoryStack;
