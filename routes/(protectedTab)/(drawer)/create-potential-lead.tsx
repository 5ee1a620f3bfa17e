import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreatePotentialLeadDrawer = drawerRoute(
  'create-potential-lead',
  lazyScreen('CreatePotentialLead', () => import('@/features/potentialLeads/screens')),
);
export default CreatePotentialLeadDrawer;
