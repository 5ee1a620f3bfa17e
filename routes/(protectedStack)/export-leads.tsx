import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ExportLeadsStack = stackRoute(
  'export-leads',
  lateScreen('ExportLeads', () => import('@/features/exports/screens')),
);
export default ExportLeadsStack;
