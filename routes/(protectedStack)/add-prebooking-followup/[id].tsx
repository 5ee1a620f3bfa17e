import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const AddPrebookingFollowupStack = stackRoute(
  'add-prebooking-followup/[id]',
  lazyScreen('AddPrebookingFollowup', () => import('@/features/prebookings/screens')),
);
export default AddPrebookingFollowupStack;
