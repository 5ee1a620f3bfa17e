import { ViewPerformance } from '@/features/targets/performance/ViewPerformance';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const ViewPerformanceDrawer = drawerRoute('view-performance', ViewPerformance);
export default ViewPerformanceDrawer;
