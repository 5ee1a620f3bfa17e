import { CallLog } from '@/features/followups/callLog/CallLog';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CallLogDrawer = drawerRoute('call-log/[id]', CallLog);
export default CallLogDrawer;
