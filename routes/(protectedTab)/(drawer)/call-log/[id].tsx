import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CallLogDrawer = drawerRoute(
  'call-log/[id]',
  lateScreen('CallLog', () => import('@/features/followups/screens')),
);
export default CallLogDrawer;
