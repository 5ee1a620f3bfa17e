import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const BookingDetailDrawer = drawerRoute(
  'booking-details/[id]',
  lazyScreen('BookingDetails', () => import('@/features/prebookings/screens')),
);
export default BookingDetailDrawer;
