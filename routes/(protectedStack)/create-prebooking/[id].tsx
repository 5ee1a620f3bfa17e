import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreatePrebookingOfStack = stackRoute(
  'create-prebooking/[id]',
  lateScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default CreatePrebookingOfStack;
