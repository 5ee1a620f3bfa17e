import { FollowupHistory } from '@/features/followups/followupHistory/FollowupHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('followup-history', FollowupHistory);
