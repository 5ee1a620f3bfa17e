import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EditLeadAllocationDrawer = drawerRoute(
  'edit-lead-allocation',
  lateScreen('EditLeadAllocation', () => import('@/features/leads/screens')),
);
export default EditLeadAllocationDrawer;
