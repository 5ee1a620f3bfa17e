import { AssignmentScreen } from '@/features/leads/assignment/AssignmentScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const AssignReassignLeadsDrawer = drawerRoute('assign-reassign-leads', AssignmentScreen);
export default AssignReassignLeadsDrawer;
