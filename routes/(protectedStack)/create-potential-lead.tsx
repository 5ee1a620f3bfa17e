import { CreatePotentialLead } from '@/features/potentialLeads/create/CreatePotentialLead';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreatePotentialLeadStack = stackRoute('create-potential-lead', CreatePotentialLead);
export default CreatePotentialLeadStack;
