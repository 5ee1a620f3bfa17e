import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreatePotentialLeadStack = stackRoute(
  'create-potential-lead',
  lazyScreen('CreatePotentialLead', () => import('@/features/potentialLeads/screens')),
);
export default CreatePotentialLeadStack;
