import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const PotentialLeadStack = stackRoute(
  'potential-leads',
  lateScreen('PotenitalLeads', () => import('@/features/potentialLeads/screens')),
);
export default PotentialLeadStack;
