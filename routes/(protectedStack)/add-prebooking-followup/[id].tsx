import { AddPrebookingFollowup } from '@/features/prebookings/followup/AddPrebookingFollowup';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('add-prebooking-followup/[id]', AddPrebookingFollowup);
