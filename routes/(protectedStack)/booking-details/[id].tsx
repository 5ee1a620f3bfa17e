import { BookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('booking-details/[id]', BookingDetails);
