import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const QuotationHistoryStack = stackRoute(
  'quotation-history/[id]',
  lateScreen('QuotationHistory', () => import('@/features/followups/screens')),
);
export default QuotationHistoryStack;
