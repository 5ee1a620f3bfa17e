import { PotenitalLeads } from '@/features/potentialLeads/list/PotenitalLeads';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const PotentialLeadStack = stackRoute('potential-leads', PotenitalLeads);
export default PotentialLeadStack;
