import { ReAssignSettings } from '@/features/leads/allocation/ReAssignSettings';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const ReAssignSettingsDrawer = drawerRoute('re-assign-settings', ReAssignSettings);
export default ReAssignSettingsDrawer;
