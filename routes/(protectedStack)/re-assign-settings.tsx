import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ReAssignSettingsStack = stackRoute(
  're-assign-settings',
  lateScreen('ReAssignSettings', () => import('@/features/leads/screens')),
);
export default ReAssignSettingsStack;
