import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ExportLeadsDrawer = drawerRoute(
  'export-leads',
  lazyScreen('ExportLeads', () => import('@/features/exports/screens')),
);
export default ExportLeadsDrawer;
