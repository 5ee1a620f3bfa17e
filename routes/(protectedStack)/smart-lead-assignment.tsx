import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const SmartLeadAssignmentStack = stackRoute(
  'smart-lead-assignment',
  lazyScreen('SmartLeadAssignment', () => import('@/features/leads/screens')),
);
export default SmartLeadAssignmentStack;
