import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const BookingDetailStack = stackRoute(
  'booking-details/[id]',
  lazyScreen('BookingDetails', () => import('@/features/prebookings/screens')),
);
export default BookingDetailStack;
