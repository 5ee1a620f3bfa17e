import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const AssignReassignLeadsDrawer = drawerRoute(
  'assign-reassign-leads',
  lateScreen('AssignmentScreen', () => import('@/features/leads/screens')),
);
export default AssignReassignLeadsDrawer;
