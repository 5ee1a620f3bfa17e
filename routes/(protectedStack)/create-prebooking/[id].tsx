import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreatePrebookingOfStack = stackRoute('create-prebooking/[id]', PrebookingForm);
export default CreatePrebookingOfStack;
