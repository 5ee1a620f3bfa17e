import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const SmartLeadAssignmentDrawer = drawerRoute(
  'smart-lead-assignment',
  lazyScreen('SmartLeadAssignment', () => import('@/features/leads/screens')),
);
export default SmartLeadAssignmentDrawer;
