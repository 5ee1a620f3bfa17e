import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CallLogStack = stackRoute(
  'call-log/[id]',
  lateScreen('CallLog', () => import('@/features/followups/screens')),
);
export default CallLogStack;
