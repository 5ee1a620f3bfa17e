import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateInvoiceStack = stackRoute(
  'create-invoice/[id]',
  lateScreen('CreateInvoice', () => import('@/features/prebookings/screens')),
);
export default CreateInvoiceStack;
