import { PrebookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('prebooking-details/[id]', PrebookingDetails);
