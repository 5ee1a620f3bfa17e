import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const QuotationHistoryDrawer = drawerRoute(
  'quotation-history/[id]',
  lazyScreen('QuotationHistory', () => import('@/features/followups/screens')),
);
export default QuotationHistoryDrawer;
