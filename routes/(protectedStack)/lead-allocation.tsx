import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LeadAllocationStack = stackRoute(
  'lead-allocation',
  lazyScreen('LeadAllocation', () => import('@/features/leads/screens')),
);
export default LeadAllocationStack;
