import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreatePotentialLeadStack = stackRoute(
  'create-potential-lead',
  lateScreen('CreatePotentialLead', () => import('@/features/potentialLeads/screens')),
);
export default CreatePotentialLeadStack;
