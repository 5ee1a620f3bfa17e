import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PotentialLeadStack = stackRoute(
  'potential-leads',
  lazyScreen('PotenitalLeads', () => import('@/features/potentialLeads/screens')),
);
export default PotentialLeadStack;
