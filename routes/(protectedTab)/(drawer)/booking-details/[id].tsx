import { BookingDetails } from '@/features/prebookings/details/PrebookingDetails';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('booking-details/[id]', BookingDetails);
