import { LeadAllocation } from '@/features/leads/allocation/LeadAllocation';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const LeadAllocationStack = stackRoute('lead-allocation', LeadAllocation);
export default LeadAllocationStack;
