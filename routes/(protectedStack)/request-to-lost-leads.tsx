import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const RequestToLostLeadsStack = stackRoute(
  'request-to-lost-leads',
  lateScreen('RequestToLostScreen', () => import('@/features/leads/screens')),
);
export default RequestToLostLeadsStack;
