import { AddPrebookingFollowup } from '@/features/prebookings/followup/AddPrebookingFollowup';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const AddPrebookingFollowupDrawer = drawerRoute('add-prebooking-followup/[id]', AddPrebookingFollowup);
export default AddPrebookingFollowupDrawer;
