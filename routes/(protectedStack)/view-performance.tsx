import { ViewPerformance } from '@/features/targets/performance/ViewPerformance';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('view-performance', ViewPerformance);
