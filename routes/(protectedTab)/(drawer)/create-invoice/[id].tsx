import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateInvoiceDrawer = drawerRoute(
  'create-invoice/[id]',
  lateScreen('CreateInvoice', () => import('@/features/prebookings/screens')),
);
export default CreateInvoiceDrawer;
