import { FollowupHistory } from '@/features/followups/followupHistory/FollowupHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('followup-history', FollowupHistory);
