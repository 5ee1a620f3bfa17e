import { LeadAllocation } from '@/features/leads/allocation/LeadAllocation';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const LeadAllocationDrawer = drawerRoute('lead-allocation', LeadAllocation);
export default LeadAllocationDrawer;
