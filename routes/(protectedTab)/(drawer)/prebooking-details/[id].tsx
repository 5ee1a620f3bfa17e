import { PrebookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const PrebookingDetailDrawer = drawerRoute('prebooking-details/[id]', PrebookingDetails);
export default PrebookingDetailDrawer;
