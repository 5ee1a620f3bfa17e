import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateInvoiceStack = stackRoute(
  'create-invoice/[id]',
  lazyScreen('CreateInvoice', () => import('@/features/prebookings/screens')),
);
export default CreateInvoiceStack;
