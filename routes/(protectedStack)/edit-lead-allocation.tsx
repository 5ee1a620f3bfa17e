import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EditLeadAllocationStack = stackRoute(
  'edit-lead-allocation',
  lateScreen('EditLeadAllocation', () => import('@/features/leads/screens')),
);
export default EditLeadAllocationStack;
