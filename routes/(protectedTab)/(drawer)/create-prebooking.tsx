import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreatePrebookingDrawer = drawerRoute(
  'create-prebooking',
  lazyScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingDrawer;
