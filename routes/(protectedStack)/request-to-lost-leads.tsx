import { RequestToLostScreen } from '@/features/leads/requestsToLose/RequestToLostScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('request-to-lost-leads', RequestToLostScreen);
