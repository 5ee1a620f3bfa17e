import { PotenitalLeads } from '@/features/potentialLeads/list/PotenitalLeads';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('potential-leads', PotenitalLeads);
