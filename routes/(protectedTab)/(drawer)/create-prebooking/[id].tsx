import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreatePrebookingOfDrawer = drawerRoute(
  'create-prebooking/[id]',
  lazyScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingOfDrawer;
