import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const BookingDetailStack = stackRoute(
  'booking-details/[id]',
  lateScreen('BookingDetails', () => import('@/features/prebookings/screens')),
);
export default BookingDetailStack;
