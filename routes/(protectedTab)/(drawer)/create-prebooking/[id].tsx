import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreatePrebookingOfDrawer = drawerRoute(
  'create-prebooking/[id]',
  lateScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingOfDrawer;
