import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LeadAllocationDrawer = drawerRoute(
  'lead-allocation',
  lazyScreen('LeadAllocation', () => import('@/features/leads/screens')),
);
export default LeadAllocationDrawer;
