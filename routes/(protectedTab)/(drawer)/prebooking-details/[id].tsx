import { PrebookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('prebooking-details/[id]', PrebookingDetails);
