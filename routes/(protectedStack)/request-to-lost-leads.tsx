import { RequestToLostScreen } from '@/features/leads/requestsToLose/RequestToLostScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const RequestToLostLeadsStack = stackRoute('request-to-lost-leads', RequestToLostScreen);
export default RequestToLostLeadsStack;
