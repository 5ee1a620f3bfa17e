import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ReAssignSettingsStack = stackRoute(
  're-assign-settings',
  lazyScreen('ReAssignSettings', () => import('@/features/leads/screens')),
);
export default ReAssignSettingsStack;
