import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const SendQuotationStack = stackRoute(
  'send-quotation/[id]',
  lazyScreen('SendQuotation', () => import('@/features/quotation/SendQuotation')),
);
export default SendQuotationStack;
