import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const AddPrebookingFollowupStack = stackRoute(
  'add-prebooking-followup/[id]',
  lateScreen('AddPrebookingFollowup', () => import('@/features/prebookings/screens')),
);
export default AddPrebookingFollowupStack;
