import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PotentialLeadDrawer = drawerRoute(
  'potential-leads',
  lazyScreen('PotenitalLeads', () => import('@/features/potentialLeads/screens')),
);
export default PotentialLeadDrawer;
