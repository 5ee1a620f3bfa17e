import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const BookingDetailDrawer = drawerRoute(
  'booking-details/[id]',
  lateScreen('BookingDetails', () => import('@/features/prebookings/screens')),
);
export default BookingDetailDrawer;
