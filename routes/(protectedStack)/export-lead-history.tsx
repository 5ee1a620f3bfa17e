import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ExportLeadHistoryStack = stackRoute(
  'export-lead-history',
  lazyScreen('ExportLeadHistory', () => import('@/features/exports/screens')),
);
export default ExportLeadHistoryStack;
