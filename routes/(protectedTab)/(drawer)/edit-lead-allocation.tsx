import { EditLeadAllocation } from '@/features/leads/allocation/EditLeadAllocation';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const EditLeadAllocationDrawer = drawerRoute('edit-lead-allocation', EditLeadAllocation);
export default EditLeadAllocationDrawer;
