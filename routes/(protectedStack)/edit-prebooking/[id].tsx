import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EditPrebookingStack = stackRoute(
  'edit-prebooking/[id]',
  lazyScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default EditPrebookingStack;
