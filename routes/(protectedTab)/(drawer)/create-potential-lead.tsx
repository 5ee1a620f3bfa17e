import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreatePotentialLeadDrawer = drawerRoute(
  'create-potential-lead',
  lateScreen('CreatePotentialLead', () => import('@/features/potentialLeads/screens')),
);
export default CreatePotentialLeadDrawer;
