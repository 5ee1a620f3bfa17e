import { AddPrebookingFollowup } from '@/features/prebookings/followup/AddPrebookingFollowup';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('add-prebooking-followup/[id]', AddPrebookingFollowup);
