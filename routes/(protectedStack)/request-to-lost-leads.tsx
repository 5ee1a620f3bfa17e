import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const RequestToLostLeadsStack = stackRoute(
  'request-to-lost-leads',
  lazyScreen('RequestToLostScreen', () => import('@/features/leads/screens')),
);
export default RequestToLostLeadsStack;
