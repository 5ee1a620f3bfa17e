import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const AssignReassignLeadsStack = stackRoute(
  'assign-reassign-leads',
  lazyScreen('AssignmentScreen', () => import('@/features/leads/screens')),
);
export default AssignReassignLeadsStack;
