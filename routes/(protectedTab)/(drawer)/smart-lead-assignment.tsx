import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const SmartLeadAssignmentDrawer = drawerRoute(
  'smart-lead-assignment',
  lateScreen('SmartLeadAssignment', () => import('@/features/leads/screens')),
);
export default SmartLeadAssignmentDrawer;
