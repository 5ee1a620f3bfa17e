import { PrebookingForm } from '@/features/prebookings/PrebookingForm';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('create-prebooking', PrebookingForm);
