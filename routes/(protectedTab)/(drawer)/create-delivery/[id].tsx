import { PostPrebooking } from '@/features/prebookings/invoice/PostPrebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreateDeliveryDrawer = drawerRoute('create-delivery/[id]', PostPrebooking);
export default CreateDeliveryDrawer;
