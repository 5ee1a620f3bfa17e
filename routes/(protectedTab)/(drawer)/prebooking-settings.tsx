import { PrebookingSetting } from '@/features/prebookings/settings/PrebookingSetting';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('prebooking-settings', PrebookingSetting);
