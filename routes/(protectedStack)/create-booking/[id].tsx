import { CreatePrebooking } from '@/features/prebookings/wizard/CreatePrebooking';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('create-booking/[id]', CreatePrebooking);
