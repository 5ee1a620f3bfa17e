import { RequestToLostScreen } from '@/features/leads/requestsToLose/RequestToLostScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const RequestToLostLeadsDrawer = drawerRoute('request-to-lost-leads', RequestToLostScreen);
export default RequestToLostLeadsDrawer;
