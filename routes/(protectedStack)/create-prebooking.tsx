import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreatePrebookingStack = stackRoute('create-prebooking', PrebookingForm);
export default CreatePrebookingStack;
