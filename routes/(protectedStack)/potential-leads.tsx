import { PotenitalLeads } from '@/features/potentialLeads/list/PotenitalLeads';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('potential-leads', PotenitalLeads);
