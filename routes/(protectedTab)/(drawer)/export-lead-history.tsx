import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ExportLeadHistoryDrawer = drawerRoute(
  'export-lead-history',
  lazyScreen('ExportLeadHistory', () => import('@/features/exports/screens')),
);
export default ExportLeadHistoryDrawer;
