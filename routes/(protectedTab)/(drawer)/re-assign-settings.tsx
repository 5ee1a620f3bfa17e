import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ReAssignSettingsDrawer = drawerRoute(
  're-assign-settings',
  lateScreen('ReAssignSettings', () => import('@/features/leads/screens')),
);
export default ReAssignSettingsDrawer;
