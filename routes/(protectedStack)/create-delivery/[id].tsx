import { PostPrebooking } from '@/features/prebookings/invoice/PostPrebooking';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreateDeliveryStack = stackRoute('create-delivery/[id]', PostPrebooking);
export default CreateDeliveryStack;
