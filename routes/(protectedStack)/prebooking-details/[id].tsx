import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const PrebookingDetailStack = stackRoute(
  'prebooking-details/[id]',
  lateScreen('PrebookingDetails', () => import('@/features/prebookings/screens')),
);
export default PrebookingDetailStack;
