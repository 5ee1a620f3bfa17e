import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const RequestToLostLeadsDrawer = drawerRoute(
  'request-to-lost-leads',
  lateScreen('RequestToLostScreen', () => import('@/features/leads/screens')),
);
export default RequestToLostLeadsDrawer;
