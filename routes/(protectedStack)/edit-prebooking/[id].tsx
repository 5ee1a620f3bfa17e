import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const EditPrebookingStack = stackRoute('edit-prebooking/[id]', PrebookingForm);
export default EditPrebookingStack;
