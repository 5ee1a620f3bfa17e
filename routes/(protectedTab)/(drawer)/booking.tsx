import { Booking } from '@/features/prebookings/list/Prebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const BookingDrawer = drawerRoute('booking', Booking);
export default BookingDrawer;
