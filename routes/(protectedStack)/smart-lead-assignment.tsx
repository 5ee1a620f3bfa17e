import { SmartLeadAssignment } from '@/features/leads/smartAssignment/SmartLeadAssignment';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('smart-lead-assignment', SmartLeadAssignment);
