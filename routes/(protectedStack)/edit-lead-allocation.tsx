import { EditLeadAllocation } from '@/features/leads/allocation/EditLeadAllocation';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const EditLeadAllocationStack = stackRoute('edit-lead-allocation', EditLeadAllocation);
export default EditLeadAllocationStack;
