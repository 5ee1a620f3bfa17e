import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const SendQuotationDrawer = drawerRoute(
  'send-quotation/[id]',
  lateScreen('SendQuotation', () => import('@/features/quotation/SendQuotation')),
);
export default SendQuotationDrawer;
