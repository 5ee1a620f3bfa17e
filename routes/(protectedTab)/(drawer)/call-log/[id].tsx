import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CallLogDrawer = drawerRoute(
  'call-log/[id]',
  lazyScreen('CallLog', () => import('@/features/followups/screens')),
);
export default CallLogDrawer;
