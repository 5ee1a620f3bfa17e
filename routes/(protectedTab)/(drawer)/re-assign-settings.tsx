import { ReAssignSettings } from '@/features/leads/allocation/ReAssignSettings';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('re-assign-settings', ReAssignSettings);
