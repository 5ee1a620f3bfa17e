import { AssignmentScreen } from '@/features/leads/assignment/AssignmentScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('assign-reassign-leads', AssignmentScreen);
