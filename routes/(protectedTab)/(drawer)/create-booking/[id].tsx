import { CreatePrebooking } from '@/features/prebookings/wizard/CreatePrebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('create-booking/[id]', CreatePrebooking);
