import { PrebookingSetting } from '@/features/prebookings/settings/PrebookingSetting';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('prebooking-settings', PrebookingSetting);
