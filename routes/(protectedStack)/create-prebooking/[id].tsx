import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreatePrebookingOfStack = stackRoute(
  'create-prebooking/[id]',
  lazyScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingOfStack;
