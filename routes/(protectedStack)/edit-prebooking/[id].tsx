import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EditPrebookingStack = stackRoute(
  'edit-prebooking/[id]',
  lateScreen('PrebookingForm', () => import('@/features/prebookings/screens')),
);
export default EditPrebookingStack;
