import { LeadAllocation } from '@/features/leads/allocation/LeadAllocation';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('lead-allocation', LeadAllocation);
