import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const BookingDrawer = drawerRoute(
  'booking',
  lateScreen('Booking', () => import('@/features/prebookings/screens')),
);
export default BookingDrawer;
