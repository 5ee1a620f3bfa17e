import { FollowupHistory } from '@/features/followups/followupHistory/FollowupHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const FollowupHistoryStack = stackRoute('followup-history', FollowupHistory);
export default FollowupHistoryStack;
