import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ExportLeadsDrawer = drawerRoute(
  'export-leads',
  lateScreen('ExportLeads', () => import('@/features/exports/screens')),
);
export default ExportLeadsDrawer;
