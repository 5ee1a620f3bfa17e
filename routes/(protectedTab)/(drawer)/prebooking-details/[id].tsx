import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const PrebookingDetailDrawer = drawerRoute(
  'prebooking-details/[id]',
  lateScreen('PrebookingDetails', () => import('@/features/prebookings/screens')),
);
export default PrebookingDetailDrawer;
