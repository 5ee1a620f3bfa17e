import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ExportLeadHistoryStack = stackRoute(
  'export-lead-history',
  lateScreen('ExportLeadHistory', () => import('@/features/exports/screens')),
);
export default ExportLeadHistoryStack;
