import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const EditPrebookingDrawer = drawerRoute('edit-prebooking/[id]', PrebookingForm);
export default EditPrebookingDrawer;
