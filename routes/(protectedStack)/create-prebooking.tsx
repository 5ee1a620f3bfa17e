import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreatePrebookingStack = stackRoute(
  'create-prebooking',
  lateScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingStack;
