import { PrebookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const PrebookingDetailStack = stackRoute('prebooking-details/[id]', PrebookingDetails);
export default PrebookingDetailStack;
