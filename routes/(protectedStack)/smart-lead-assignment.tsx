import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const SmartLeadAssignmentStack = stackRoute(
  'smart-lead-assignment',
  lateScreen('SmartLeadAssignment', () => import('@/features/leads/screens')),
);
export default SmartLeadAssignmentStack;
