import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ReAssignSettingsDrawer = drawerRoute(
  're-assign-settings',
  lazyScreen('ReAssignSettings', () => import('@/features/leads/screens')),
);
export default ReAssignSettingsDrawer;
