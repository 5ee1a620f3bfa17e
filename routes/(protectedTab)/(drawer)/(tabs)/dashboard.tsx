import { Dashboard } from '@/features/dashboard/Dashboard';
import { tabRoute } from '@/shell/navigation/featureRoutes';

export default tabRoute(Dashboard);
