import { CreateDelivery } from '@/features/prebookings/invoice/PostPrebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('create-delivery/[id]', CreateDelivery);
