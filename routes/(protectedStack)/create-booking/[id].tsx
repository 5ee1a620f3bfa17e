import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateBookingStack = stackRoute(
  'create-booking/[id]',
  lazyScreen('CreatePrebooking', () => import('@/features/prebookings/screens')),
);
export default CreateBookingStack;
