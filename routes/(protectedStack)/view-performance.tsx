import { ViewPerformance } from '@/features/targets/performance/ViewPerformance';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ViewPerformanceStack = stackRoute('view-performance', ViewPerformance);
export default ViewPerformanceStack;
