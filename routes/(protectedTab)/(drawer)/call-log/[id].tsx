import { CallLog } from '@/features/followups/callLog/CallLog';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('call-log/[id]', CallLog);
