import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ExportLeadsStack = stackRoute(
  'export-leads',
  lazyScreen('ExportLeads', () => import('@/features/exports/screens')),
);
export default ExportLeadsStack;
