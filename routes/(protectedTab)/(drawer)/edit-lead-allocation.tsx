import { EditLeadAllocation } from '@/features/leads/allocation/EditLeadAllocation';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('edit-lead-allocation', EditLeadAllocation);
