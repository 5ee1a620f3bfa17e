import { PotenitalLeads } from '@/features/potentialLeads/list/PotenitalLeads';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const PotentialLeadDrawer = drawerRoute('potential-leads', PotenitalLeads);
export default PotentialLeadDrawer;
