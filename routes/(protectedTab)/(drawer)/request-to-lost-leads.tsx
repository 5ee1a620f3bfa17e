import { RequestToLostScreen } from '@/features/leads/requestsToLose/RequestToLostScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('request-to-lost-leads', RequestToLostScreen);
