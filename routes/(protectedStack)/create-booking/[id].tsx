import { CreatePrebooking } from '@/features/prebookings/wizard/CreatePrebooking';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreateBookingStack = stackRoute('create-booking/[id]', CreatePrebooking);
export default CreateBookingStack;
