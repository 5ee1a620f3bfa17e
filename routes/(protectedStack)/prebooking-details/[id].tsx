import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PrebookingDetailStack = stackRoute(
  'prebooking-details/[id]',
  lazyScreen('PrebookingDetails', () => import('@/features/prebookings/screens')),
);
export default PrebookingDetailStack;
