import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const BookingDrawer = drawerRoute(
  'booking',
  lazyScreen('Booking', () => import('@/features/prebookings/screens')),
);
export default BookingDrawer;
