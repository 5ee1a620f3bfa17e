import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateBookingDrawer = drawerRoute(
  'create-booking/[id]',
  lateScreen('CreatePrebooking', () => import('@/features/prebookings/screens')),
);
export default CreateBookingDrawer;
