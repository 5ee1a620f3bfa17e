import { SmartLeadAssignment } from '@/features/leads/smartAssignment/SmartLeadAssignment';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const SmartLeadAssignmentStack = stackRoute('smart-lead-assignment', SmartLeadAssignment);
export default SmartLeadAssignmentStack;
