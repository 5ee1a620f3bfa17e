import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const QuotationHistoryStack = stackRoute(
  'quotation-history/[id]',
  lazyScreen('QuotationHistory', () => import('@/features/followups/screens')),
);
export default QuotationHistoryStack;
