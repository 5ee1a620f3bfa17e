import { PrebookingSetting } from '@/features/prebookings/settings/PrebookingSetting';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const PrebookingSettingsStack = stackRoute('prebooking-settings', PrebookingSetting);
export default PrebookingSettingsStack;
