import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateBookingStack = stackRoute(
  'create-booking/[id]',
  lateScreen('CreatePrebooking', () => import('@/features/prebookings/screens')),
);
export default CreateBookingStack;
