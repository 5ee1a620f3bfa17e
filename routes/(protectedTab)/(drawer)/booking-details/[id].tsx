import { BookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const BookingDetailDrawer = drawerRoute('booking-details/[id]', BookingDetails);
export default BookingDetailDrawer;
