import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CallLogStack = stackRoute(
  'call-log/[id]',
  lazyScreen('CallLog', () => import('@/features/followups/screens')),
);
export default CallLogStack;
