import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateInvoiceDrawer = drawerRoute(
  'create-invoice/[id]',
  lazyScreen('CreateInvoice', () => import('@/features/prebookings/screens')),
);
export default CreateInvoiceDrawer;
