import { CallLog } from '@/features/followups/callLog/CallLog';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('call-log/[id]', CallLog);
