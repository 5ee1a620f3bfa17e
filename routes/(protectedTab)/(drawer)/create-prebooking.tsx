import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreatePrebookingDrawer = drawerRoute(
  'create-prebooking',
  lateScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingDrawer;
