import { FollowupHistory } from '@/features/followups/followupHistory/FollowupHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const FollowupHistoryDrawer = drawerRoute('followup-history', FollowupHistory);
export default FollowupHistoryDrawer;
