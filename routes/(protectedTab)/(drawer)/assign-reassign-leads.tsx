import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const AssignReassignLeadsDrawer = drawerRoute(
  'assign-reassign-leads',
  lazyScreen('AssignmentScreen', () => import('@/features/leads/screens')),
);
export default AssignReassignLeadsDrawer;
