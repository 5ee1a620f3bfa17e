import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const RequestToLostLeadsDrawer = drawerRoute(
  'request-to-lost-leads',
  lazyScreen('RequestToLostScreen', () => import('@/features/leads/screens')),
);
export default RequestToLostLeadsDrawer;
