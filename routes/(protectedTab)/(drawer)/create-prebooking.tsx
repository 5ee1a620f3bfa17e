import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreatePrebookingDrawer = drawerRoute('create-prebooking', PrebookingForm);
export default CreatePrebookingDrawer;
