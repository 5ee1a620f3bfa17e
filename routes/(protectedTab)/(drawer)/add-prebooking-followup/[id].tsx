import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const AddPrebookingFollowupDrawer = drawerRoute(
  'add-prebooking-followup/[id]',
  lazyScreen('AddPrebookingFollowup', () => import('@/features/prebookings/screens')),
);
export default AddPrebookingFollowupDrawer;
