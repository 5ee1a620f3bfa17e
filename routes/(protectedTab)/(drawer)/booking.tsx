import { Booking } from '@/features/prebookings/list/Prebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('booking', Booking);
