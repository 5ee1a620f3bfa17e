import { ViewPerformance } from '@/features/targets/performance/ViewPerformance';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('view-performance', ViewPerformance);
