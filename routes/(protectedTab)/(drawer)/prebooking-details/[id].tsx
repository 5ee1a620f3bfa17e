import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PrebookingDetailDrawer = drawerRoute(
  'prebooking-details/[id]',
  lazyScreen('PrebookingDetails', () => import('@/features/prebookings/screens')),
);
export default PrebookingDetailDrawer;
