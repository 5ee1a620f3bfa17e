import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EditPrebookingDrawer = drawerRoute(
  'edit-prebooking/[id]',
  lazyScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default EditPrebookingDrawer;
