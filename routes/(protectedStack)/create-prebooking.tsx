import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreatePrebookingStack = stackRoute(
  'create-prebooking',
  lazyScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingStack;
