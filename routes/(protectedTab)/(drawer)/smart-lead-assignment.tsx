import { SmartLeadAssignment } from '@/features/leads/smartAssignment/SmartLeadAssignment';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const SmartLeadAssignmentDrawer = drawerRoute('smart-lead-assignment', SmartLeadAssignment);
export default SmartLeadAssignmentDrawer;
