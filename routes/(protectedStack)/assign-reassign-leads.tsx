import { AssignmentScreen } from '@/features/leads/assignment/AssignmentScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('assign-reassign-leads', AssignmentScreen);
