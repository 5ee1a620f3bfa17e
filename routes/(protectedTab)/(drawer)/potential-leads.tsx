import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const PotentialLeadDrawer = drawerRoute(
  'potential-leads',
  lateScreen('PotenitalLeads', () => import('@/features/potentialLeads/screens')),
);
export default PotentialLeadDrawer;
