import { LeadAllocation } from '@/features/leads/allocation/LeadAllocation';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('lead-allocation', LeadAllocation);
