import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const SendQuotationDrawer = drawerRoute(
  'send-quotation/[id]',
  lazyScreen('SendQuotation', () => import('@/features/quotation/SendQuotation')),
);
export default SendQuotationDrawer;
