import { CreateDelivery } from '@/features/prebookings/invoice/PostPrebooking';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('create-delivery/[id]', CreateDelivery);
