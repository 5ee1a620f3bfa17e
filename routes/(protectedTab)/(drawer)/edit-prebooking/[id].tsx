import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EditPrebookingDrawer = drawerRoute(
  'edit-prebooking/[id]',
  lateScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default EditPrebookingDrawer;
