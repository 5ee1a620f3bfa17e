import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const LeadAllocationStack = stackRoute(
  'lead-allocation',
  lateScreen('LeadAllocation', () => import('@/features/leads/screens')),
);
export default LeadAllocationStack;
