import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EditLeadAllocationDrawer = drawerRoute(
  'edit-lead-allocation',
  lazyScreen('EditLeadAllocation', () => import('@/features/leads/screens')),
);
export default EditLeadAllocationDrawer;
