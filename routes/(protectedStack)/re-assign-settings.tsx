import { ReAssignSettings } from '@/features/leads/allocation/ReAssignSettings';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ReAssignSettingsStack = stackRoute('re-assign-settings', ReAssignSettings);
export default ReAssignSettingsStack;
