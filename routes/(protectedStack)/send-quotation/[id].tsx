import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const SendQuotationStack = stackRoute(
  'send-quotation/[id]',
  lateScreen('SendQuotation', () => import('@/features/quotation/SendQuotation')),
);
export default SendQuotationStack;
