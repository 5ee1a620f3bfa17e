import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const QuotationHistoryDrawer = drawerRoute(
  'quotation-history/[id]',
  lateScreen('QuotationHistory', () => import('@/features/followups/screens')),
);
export default QuotationHistoryDrawer;
