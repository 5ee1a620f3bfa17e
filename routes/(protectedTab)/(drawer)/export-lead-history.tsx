import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ExportLeadHistoryDrawer = drawerRoute(
  'export-lead-history',
  lateScreen('ExportLeadHistory', () => import('@/features/exports/screens')),
);
export default ExportLeadHistoryDrawer;
