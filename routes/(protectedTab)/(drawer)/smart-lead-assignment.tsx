import { SmartLeadAssignment } from '@/features/leads/smartAssignment/SmartLeadAssignment';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('smart-lead-assignment', SmartLeadAssignment);
