import { BookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const BookingDetailStack = stackRoute('booking-details/[id]', BookingDetails);
export default BookingDetailStack;
