import { AssignmentScreen } from '@/features/leads/assignment/AssignmentScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const AssignReassignLeadsStack = stackRoute('assign-reassign-leads', AssignmentScreen);
export default AssignReassignLeadsStack;
