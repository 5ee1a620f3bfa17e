import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateBookingDrawer = drawerRoute(
  'create-booking/[id]',
  lazyScreen('CreatePrebooking', () => import('@/features/prebookings/screens')),
);
export default CreateBookingDrawer;
