import { Prebooking } from '@/features/prebookings/list/Prebooking';
import { tabRoute } from '@/shell/navigation/featureRoutes';

export default tabRoute(Prebooking);
