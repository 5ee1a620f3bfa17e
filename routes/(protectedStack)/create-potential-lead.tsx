import { CreatePotentialLead } from '@/features/potentialLeads/create/CreatePotentialLead';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('create-potential-lead', CreatePotentialLead);
