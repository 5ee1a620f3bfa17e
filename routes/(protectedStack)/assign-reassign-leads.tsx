import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const AssignReassignLeadsStack = stackRoute(
  'assign-reassign-leads',
  lateScreen('AssignmentScreen', () => import('@/features/leads/screens')),
);
export default AssignReassignLeadsStack;
