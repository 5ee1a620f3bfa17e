import { CreatePrebooking } from '@/features/prebookings/wizard/CreatePrebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreateBookingDrawer = drawerRoute('create-booking/[id]', CreatePrebooking);
export default CreateBookingDrawer;
