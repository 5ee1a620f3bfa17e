import { EditLeadAllocation } from '@/features/leads/allocation/EditLeadAllocation';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('edit-lead-allocation', EditLeadAllocation);
