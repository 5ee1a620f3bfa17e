import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EditLeadAllocationStack = stackRoute(
  'edit-lead-allocation',
  lazyScreen('EditLeadAllocation', () => import('@/features/leads/screens')),
);
export default EditLeadAllocationStack;
