import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('edit-prebooking/[id]', PrebookingForm);
