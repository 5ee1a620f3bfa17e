import { AddPrebookingFollowup } from '@/features/prebookings/followup/AddPrebookingFollowup';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const AddPrebookingFollowupStack = stackRoute('add-prebooking-followup/[id]', AddPrebookingFollowup);
export default AddPrebookingFollowupStack;
