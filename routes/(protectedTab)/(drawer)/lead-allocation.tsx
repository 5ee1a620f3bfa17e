import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const LeadAllocationDrawer = drawerRoute(
  'lead-allocation',
  lateScreen('LeadAllocation', () => import('@/features/leads/screens')),
);
export default LeadAllocationDrawer;
