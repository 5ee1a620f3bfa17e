import { CreatePotentialLead } from '@/features/potentialLeads/create/CreatePotentialLead';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('create-potential-lead', CreatePotentialLead);
