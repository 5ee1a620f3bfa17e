import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreatePrebookingOfDrawer = drawerRoute('create-prebooking/[id]', PrebookingForm);
export default CreatePrebookingOfDrawer;
