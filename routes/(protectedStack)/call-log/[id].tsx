import { CallLog } from '@/features/followups/callLog/CallLog';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CallLogStack = stackRoute('call-log/[id]', CallLog);
export default CallLogStack;
