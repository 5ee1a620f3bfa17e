import { CreatePotentialLead } from '@/features/potentialLeads/create/CreatePotentialLead';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreatePotentialLeadDrawer = drawerRoute('create-potential-lead', CreatePotentialLead);
export default CreatePotentialLeadDrawer;
