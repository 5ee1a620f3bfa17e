import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const AddPrebookingFollowupDrawer = drawerRoute(
  'add-prebooking-followup/[id]',
  lateScreen('AddPrebookingFollowup', () => import('@/features/prebookings/screens')),
);
export default AddPrebookingFollowupDrawer;
