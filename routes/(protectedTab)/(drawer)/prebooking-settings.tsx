import { PrebookingSetting } from '@/features/prebookings/settings/PrebookingSetting';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const PrebookingSettingsDrawer = drawerRoute('prebooking-settings', PrebookingSetting);
export default PrebookingSettingsDrawer;
