import { ReAssignSettings } from '@/features/leads/allocation/ReAssignSettings';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('re-assign-settings', ReAssignSettings);
